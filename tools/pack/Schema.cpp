/*
 * Compares a JSON table with a schema of the same shape. The constructor walks the whole schema
 * first, so that the later walk can cut rules into words and numbers without testing their form
 * again. check() then goes through both side by side: objects by member, lists by entry, single
 * values through complaint(). On the way, member and owner keep the name for messages and the
 * object that a "places" rule reads from. Problems travel as texts, an empty one meaning none,
 * until they become a fault at the value.
 */
#include "tools/pack/Schema.h"

#include <cmath>
#include <regex>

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
    // Needs a text that passed isRange(). "-3..12" takes whole numbers from -3 to 12, both
    // included; the point in "0..1.5" lets fractions through.
    const size_t dots = text.find("..");
    const std::string low = text.substr(0, dots), high = text.substr(dots + 2);
    return {std::stod(low), std::stod(high), (low + high).find('.') == std::string::npos};
}

bool isRange(const std::string& text)
{
    // With at most 15 digits before the point, whole bounds are exact as doubles. The form is
    // tested first, since readRange() relies on the dots and the numbers.
    static const std::regex form(R"(-?\d{1,15}(\.\d+)?\.\.-?\d{1,15}(\.\d+)?)");
    return std::regex_match(text, form) && readRange(text).low <= readRange(text).high;
}

bool isRule(const std::string& rule)
{
    // Nine digits at most keep the number within what std::stoul can read. "letters" is tested
    // apart, as a pattern can't tell whether the bounds of its range are in order.
    static const std::regex form(R"(row from \d{1,9}|one of( \S+)+|yes or no|key( \S+)?|sprite|sound|text)");
    const std::vector<std::string> words = wordsOf(rule);
    return isRange(rule) || std::regex_match(rule, form) ||
           (words.size() == 3 && words[0] == "letters" && isRange(words[2]));
}

// It may name a member of the object around the list.
bool isLengthRule(const std::string& rule, const JsonFile::Json& around)
{
    // An optional member stands in the schema as "name?", so a rule that names it plainly is
    // refused.
    const std::vector<std::string> words = wordsOf(rule);
    return isRange(rule) || (words.size() == 4 && words[0] == "places" && around.contains(words[3]));
}

std::string checkLetters(const std::string& letters, const std::string& length, const std::string& value)
{
    // For "letters abc 2..4", "abca" passes, "abcd" fails here and "a" fails on its length.
    if (value.find_first_not_of(letters) != std::string::npos)
        return "may only have the letters " + letters;
    return readRange(length).holds(double(value.size())) ? "" : "must have " + length + " letters";
}

} // namespace

Schema::Schema(const Source& schema, const Source& table, LookUp lookUp)
    : schema(schema), table(table), lookUp(std::move(lookUp))
{
    // The parameter hides the member of the same name; only the member is the parsed file.
    checkRules(this->schema.root(), {});
}

void Schema::check()
{
    checkValue(schema.root(), table.root(), 0);
}

// --- the schema

void Schema::checkRules(const Json& rules, const Json& around) const
{
    if (rules.is_object()) {
        // Members get this object as the one around them, and lists hand on what they got, so a
        // length rule sees the object that holds its list.
        for (const Json& rule : rules)
            checkRules(rule, rules);
        return;
    }
    if (!rules.is_array()) {
        if (!rules.is_string() || !isRule(rules))
            schema.fault(rules, rules.dump() + " is none of the rules in docs/content.md");
        return;
    }

    if (rules.empty() || rules.size() > 2)
        schema.fault(rules, "a list has the rule of its entries and, if it matters, how many there may be");
    checkRules(rules[0], around);
    if (rules.size() == 1)
        return;
    if (!rules[1].is_string() || !isLengthRule(rules[1], around))
        schema.fault(rules[1], rules[1].dump() + " doesn't say how many entries there may be");
}

// --- the table

void Schema::checkValue(const Json& rule, const Json& value, size_t place)
{
    if (rule.is_object() && value.is_object())
        return checkObject(rule, value, place);
    if (rule.is_array() && value.is_array())
        return checkList(rule, value);
    const std::string problem = rule.is_object()  ? "must be in { }"
                                : rule.is_array() ? "must be a list in [ ]"
                                                  : complaint(rule, value, place);
    // At the root no member has been met yet, so the message has no name. Objects and lists are
    // called "this" instead of being printed in full.
    if (!problem.empty())
        table.fault(value, (member.empty() ? "" : "\"" + member + "\": ") +
                               (value.is_structured() ? "this" : value.dump()) + " " + problem);
}

void Schema::checkObject(const Json& rules, const Json& object, size_t place)
{
    for (const auto& [name, rule] : rules.items())
        if (!name.ends_with('?') && !object.contains(name))
            table.fault(object, "a row without \"" + name + "\"");
    for (const auto& [name, value] : object.items()) {
        // Objects further down overwrite both, so they are set anew before each member's value is
        // checked.
        member = name;
        owner = &object;
        const auto rule = rules.contains(name) ? rules.find(name) : rules.find(name + "?");
        if (rule == rules.end())
            table.fault(value, "nothing is known about \"" + name + "\"");
        // Members get the place of their row, which a "row from" rule among them counts with.
        checkValue(*rule, value, place);
    }
}

void Schema::checkList(const Json& rules, const Json& list)
{
    if (rules.size() > 1)
        if (const std::string problem = lengthComplaint(rules[1], list.size()); !problem.empty())
            table.fault(list, "\"" + member + "\" " + problem);
    for (size_t i = 0; i < list.size(); ++i)
        checkValue(rules[0], list[i], i);
}

std::string Schema::lengthComplaint(const std::string& rule, size_t length) const
{
    const std::vector<std::string> words = wordsOf(rule);
    if (words[0] != "places")
        return readRange(rule).holds(double(length)) ? "" : "must have " + rule + " entries";
    // For "places of gem. name", three entries and the name "red", the question is whether "3
    // gem.red" is right.
    const Json& name = owner->at(words[3]);
    return lookUp("places", std::to_string(length) + " " + words[2] +
                                (name.is_string() ? name.get<std::string>() : name.dump()));
}

std::string Schema::complaint(const std::string& rule, const Json& value, size_t place) const
{
    const std::vector<std::string> words = wordsOf(rule);
    if (rule == "yes or no")
        return value.is_boolean() ? "" : "must be true or false";
    if (isRange(rule))
        return value.is_number() && readRange(rule).holds(value) ? "" : "must be " + rule;
    if (words[0] == "row") {
        // With "row from 1" the entry at index 2 must be 3, so a gap or a repeated number shows at
        // the first row after it.
        const size_t number = place + std::stoul(words[2]);
        return value == number ? "" : "is out of order and must be " + std::to_string(number);
    }

    // Rules for numbers and booleans have returned by now; the rest apply to texts.
    if (!value.is_string())
        return "must be a text";
    const std::string text = value;
    if (words[0] == "letters")
        return checkLetters(words[1], words[2], text);
    if (words[0] == "one")
        return std::find(words.begin() + 2, words.end(), text) != words.end() ? "" : "must be " + rule;
    if (rule == "text")
        return text.empty() ? "must not be empty" : "";
    // With "key gem." the value "red" needs the text "gem.red". A bare "key", "sprite" or "sound"
    // goes to lookUp as it is.
    if (words.size() > 1)
        return lookUp("key", words[1] + text).empty() ? "" : "needs the text \"" + words[1] + text + "\"";
    return lookUp(rule, text);
}
