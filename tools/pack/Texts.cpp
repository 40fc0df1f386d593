/*
 * Collects texts in two languages by key and writes each language out as a table. read() turns the
 * "=" of tags into colons, cuts the line into cells, has them checked and stores them; the first
 * problem ends it with a fault at the start of that line. Sources read one after another share the
 * same rows, so a key may appear only once in all of them.
 */
#include "tools/pack/Texts.h"

#include <algorithm>
#include <cstring>
#include <set>
#include <sstream>
#include <vector>

namespace {

std::string trimmed(const std::string& text)
{
    // The "\r" goes too, so lines that end as on Windows read the same.
    const size_t begin = text.find_first_not_of(" \t\r");
    return begin == std::string::npos ? "" : text.substr(begin, text.find_last_not_of(" \t\r") - begin + 1);
}

std::vector<std::string> cells(const std::string& line)
{
    std::vector<std::string> found;
    std::istringstream rest(line);
    for (std::string cell; std::getline(rest, cell, '|');)
        found.push_back(trimmed(cell));
    return found;
}

// The places for values, such as {0}.
std::set<std::string> places(const std::string& text)
{
    // Places are kept without the closing bracket: "{1} of {0}" gives "{0" and "{1". Being a set,
    // it ignores order and repeats, which may differ between languages.
    std::set<std::string> found;
    for (size_t at = text.find('{'); at != std::string::npos; at = text.find('{', at + 1))
        found.insert(text.substr(at, text.find('}', at) - at));
    return found;
}

// In the game's tables "=" ends a text, so that tags are written with a colon there.
std::string withColons(std::string text)
{
    for (const char* tag : {"<color", "<size", "<sprite"})
        for (size_t at = 0; (at = text.find(tag + std::string("="), at)) != std::string::npos;)
            text[at += std::strlen(tag)] = ':';
    return text;
}

std::string complaint(const std::vector<std::string>& row)
{
    // A row that ends right behind its second bar has two cells; with a blank after the bar it has
    // three, the last one empty. Either way a language is missing.
    if (row.size() == 2 || std::count(row.begin(), row.end(), "") > 0)
        return "\"" + row[0] + "\" needs both languages";
    if (row.size() != 3)
        return "a text is one row of the form: key | 中文 | English";
    // withColons() has already changed the tags, so an "=" that is left belongs to none.
    for (const std::string& cell : row)
        if (cell.find('=') != std::string::npos)
            return "\"" + row[0] + "\" holds a \"=\", which only tags may";
    if (places(row[1]) != places(row[2]))
        return "\"" + row[0] + "\" has other places for values in Chinese than in English";
    return "";
}

} // namespace

void Texts::read(const Source& source)
{
    std::istringstream lines(source.text);
    size_t offset = 0;
    // The 1 is for the line break, which getline drops.
    for (std::string line; std::getline(lines, line); offset += line.size() + 1) {
        if (trimmed(line).empty() || line[0] == '#')
            continue;
        const auto row = cells(withColons(line));
        if (const std::string problem = complaint(row); !problem.empty())
            source.fault(offset, problem);
        if (!rows.emplace(row[0], Row{row[1], row[2]}).second)
            source.fault(offset, "there is another text called \"" + row[0] + "\"");
    }
}

std::string Texts::placesComplaint(size_t values, const std::string& key) const
{
    const auto row = rows.find(key);
    if (row == rows.end())
        return "needs the text \"" + key + "\"";
    std::set<std::string> wanted;
    for (size_t i = 0; i < values; ++i)
        wanted.insert("{" + std::to_string(i));
    // English is enough here, as read() refuses rows whose languages differ in their places. Two
    // values want exactly "{0" and "{1".
    return places(row->second.english) == wanted
               ? ""
               : "has " + std::to_string(values) + " entries, which aren't the places of \"" + key + "\": " +
                     row->second.english;
}

std::string Texts::table(std::string Row::*language) const
{
    std::string lines;
    for (const auto& [key, row] : rows)
        lines += key + "=" + row.*language + "\n";
    return lines;
}
