/*
 * Parses JSON and turns the parser's errors into faults at a place in the source. A JsonFile also
 * notes where each value begins: beginnings scans the text, and the constructor then walks the
 * parsed values in the same order and pairs the two one by one. The text must be parsed first,
 * since the scan relies on valid JSON and doesn't look out for the end inside a string.
 */
#include "tools/pack/JsonFile.h"

#include <functional>
#include <set>
#include <vector>

namespace {

template <class Json> Json parse(const Source& source)
{
    try {
        return Json::parse(source.text);
    } catch (const nlohmann::json::parse_error& error) {
        const std::string what = error.what();
        source.fault(error.byte, what.substr(what.find("syntax error")));
    } catch (const nlohmann::json::out_of_range& error) {
        // It ends with the number, in quotes.
        const std::string what = error.what();
        const size_t begin = what.find('\'') + 1;
        const std::string number = what.substr(begin, what.rfind('\'') - begin);
        source.fault(source.text.find(number), number + " is too large a number");
    }
}

const char* const blanks = " \t\r\n";

// Where the values of a text begin, in their order. Of two members with one name only the last would count.
std::vector<size_t> beginnings(const Source& source)
{
    const std::string& text = source.text;
    std::vector<size_t> found;
    std::vector<std::set<std::string>> names;
    for (size_t at = 0; (at = text.find_first_of("{}[\"-0123456789tfn", at)) != std::string::npos;) {
        const size_t begin = at;
        if (text[begin] == '"') {
            // A backslash skips the character after it, so an escaped quote doesn't end the
            // string.
            while (text[++at] != '"')
                at += text[at] == '\\';
            ++at;
            // A member's name is no value.
            if (const size_t next = text.find_first_not_of(blanks, at);
                next < text.size() && text[next] == ':') {
                const std::string name = text.substr(begin, at - begin);
                if (!names.back().insert(name).second)
                    source.fault(begin, name + " stands here twice");
                continue;
            }
        } else if (text[begin] == '{' || text[begin] == '}' || text[begin] == '[') {
            ++at;
        } else {
            // For a number that ends the text this gives npos, which ends the loop.
            at = text.find_first_of(",]} \t\r\n", at);
        }

        if (text[begin] == '{')
            names.emplace_back();
        if (text[begin] == '}')
            names.pop_back();
        else
            found.push_back(begin);
    }
    // The text {"a": [1, 2]} gives 0, 6, 7 and 10: the object, the list and its two numbers.
    return found;
}

} // namespace

nlohmann::json readJson(const Source& source)
{
    return parse<nlohmann::json>(source);
}

JsonFile::JsonFile(const Source& source) : source(source), values(parse<Json>(source))
{
    const std::vector<size_t> found = beginnings(source);
    size_t next = 0;
    const std::function<void(const Json&)> note = [&](const Json& value) {
        // This works because ordered_json keeps members as they stand in the text; a type that
        // sorts them would give values the wrong places. The key is the value's address, so fault
        // needs a reference into root, not a copy.
        places[&value] = found[next++];
        if (value.is_structured())
            for (const Json& inner : value)
                note(inner);
    };
    note(values);
}
