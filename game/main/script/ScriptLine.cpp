/*
 * Cuts one line of a script into a command and its words, then hands the words out with their
 * checks. The constructor does all the cutting, so the other methods only read what it left
 * behind. A blank line or a comment leaves the command empty.
 */
#include "game/main/script/ScriptLine.h"

#include <cstdlib>
#include <stdexcept>

static std::vector<std::string> split(const std::string& text)
{
    std::vector<std::string> words;
    size_t at = 0;
    while ((at = text.find_first_not_of(" \t\r", at)) != std::string::npos) {
        const bool quoted = text[at] == '"';
        const size_t begin = quoted ? at + 1 : at;
        const size_t end = text.find_first_of(quoted ? "\"" : " \t\r", begin);
        if (quoted && end == std::string::npos)
            throw std::runtime_error("a quote is never closed");
        // Without a blank behind it, the last word has no end; substr then takes all that is left
        // of the text.
        words.push_back(text.substr(begin, end - begin));
        if (end == std::string::npos)
            break;
        at = end + 1;
    }
    return words;
}

ScriptLine::ScriptLine(const std::string& text) : text(text)
{
    // Left before split, so an open quote in a comment throws nothing.
    if (text.starts_with("#"))
        return;
    words = split(text);
    if (words.empty())
        return;
    command = words.front();
    words.erase(words.begin());
}

void ScriptLine::need(size_t count, const char* form) const
{
    if (words.size() < count)
        throw std::runtime_error(std::string("write: ") + form);
}

double ScriptLine::number(size_t index) const
{
    // at throws when the word is missing, so need should come first.
    const std::string& word = words.at(index);
    char* end = nullptr;
    const double value = std::strtod(word.c_str(), &end);
    // Written as a negated range so that "nan" fails too; *end refuses leftovers, as in "5x".
    if (end == word.c_str() || *end || !(value >= 0 && value <= 1e9))
        throw std::runtime_error(word + " is no number from 0 to 1000000000");
    return value;
}

std::string ScriptLine::rest(size_t index) const
{
    std::string all;
    for (size_t i = index; i < words.size(); ++i)
        all += (i > index ? " " : "") + words[i];
    return all;
}
