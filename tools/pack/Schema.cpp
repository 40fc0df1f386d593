#include "tools/pack/Schema.h"

#include <cmath>

#include "tools/pack/Words.h"

namespace {

struct Range
{
    double low;
    double high;
    // Bounds without a point allow only whole numbers.
    bool isWhole;

    bool holds(double value) const
    {
        return value >= low && value <= high && (!isWhole || value == std::floor(value));
    }
};

Range readRange(const std::string& text)
{
    const size_t dots = text.find("..");
    const std::string low = text.substr(0, dots), high = text.substr(dots + 2);
    return {std::stod(low), std::stod(high), (low + high).find('.') == std::string::npos};
}

std::string checkLetters(const std::string& letters, const std::string& length, const std::string& value)
{
    if (value.find_first_not_of(letters) != std::string::npos)
        return "may only have the letters " + letters;
    return readRange(length).holds(double(value.size())) ? "" : "must have " + length + " letters";
}

} // namespace

Schema::Schema(const Source& schema, const Source& table, LookUp lookUp)
    : schema(schema), table(table), lookUp(std::move(lookUp))
{
}

void Schema::check()
{
    checkValue(Json::parse(schema.text), Json::parse(table.text), 0);
}

void Schema::fault(const std::string& what) const
{
    size_t at = 0;
    const std::string name = "\"" + member + "\"";
    for (int times = member.empty() ? 0 : seen.at(member); times > 0; --times)
        at = table.text.find(name + ":", at) + 1;
    table.fault(at, what);
}

void Schema::checkValue(const Json& rule, const Json& value, size_t place)
{
    if (rule.is_object() && value.is_object())
        return checkObject(rule, value, place);
    if (rule.is_array() && value.is_array())
        return checkList(rule, value);
    const std::string problem = rule.is_string() ? complaint(rule.get<std::string>(), value, place)
                                                 : "has another shape than its schema";
    if (!problem.empty())
        fault("\"" + member + "\": " + value.dump() + " " + problem);
}

void Schema::checkObject(const Json& rules, const Json& object, size_t place)
{
    for (const auto& [name, value] : object.items()) {
        ++seen[name];
        member = name;
        owner = &object;
        const auto rule = rules.contains(name) ? rules.find(name) : rules.find(name + "?");
        if (rule == rules.end())
            fault("nothing is known about \"" + name + "\"");
        checkValue(*rule, value, place);
    }
    for (const auto& [name, rule] : rules.items())
        if (name.back() != '?' && !object.contains(name))
            fault("a row without \"" + name + "\"");
}

void Schema::checkList(const Json& rules, const Json& list)
{
    if (rules.size() > 1)
        if (const std::string problem = lengthComplaint(rules[1], list.size()); !problem.empty())
            fault("\"" + member + "\" " + problem);
    for (size_t i = 0; i < list.size(); ++i)
        checkValue(rules[0], list[i], i);
}

std::string Schema::lengthComplaint(const std::string& rule, size_t length) const
{
    const std::vector<std::string> words = wordsOf(rule);
    if (words[0] == "places")
        return lookUp("places", std::to_string(length) + " " + words.at(2) +
                                    owner->at(words.at(3)).get<std::string>());
    return readRange(rule).holds(double(length)) ? "" : "must have " + rule + " entries";
}

std::string Schema::complaint(const std::string& rule, const Json& value, size_t place) const
{
    const std::vector<std::string> words = wordsOf(rule);
    if (rule == "yes or no")
        return value.is_boolean() ? "" : "must be true or false";
    if (words.size() == 1 && rule.find("..") != std::string::npos)
        return value.is_number() && readRange(rule).holds(value) ? "" : "must be " + rule;

    if (words[0] == "row")
        return value == place + std::stoul(words.at(2)) ? "" : "is out of order";

    if (!value.is_string())
        return "must be a text";
    const std::string text = value;
    if (words[0] == "letters")
        return checkLetters(words.at(1), words.at(2), text);
    if (words[0] == "one")
        return std::find(words.begin() + 2, words.end(), text) != words.end() ? "" : "must be " + rule;
    if (rule == "text")
        return text.empty() ? "must not be empty" : "";
    if (words[0] == "key" && words.size() > 1)
        return lookUp("key", words[1] + text).empty() ? "" : "needs the text \"" + words[1] + text + "\"";
    if (rule == "key" || rule == "sprite" || rule == "sound")
        return lookUp(rule, text);
    schema.fault(schema.text.find(rule), "\"" + rule + "\" is no rule");
}
