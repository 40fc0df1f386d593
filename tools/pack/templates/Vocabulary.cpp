/*
 * Tells which elements and attributes a template may have, and whether a value fits its kind.
 * Callers step from place to place through the JSON tree, where a nested object is an element and
 * a string is the kind of an attribute. The kind found there goes to complaint, which needs
 * nothing but the two texts.
 */
#include "tools/pack/templates/Vocabulary.h"

#include <cctype>
#include <sstream>

namespace {

std::string lowered(std::string name)
{
    name[0] = char(std::tolower(static_cast<unsigned char>(name[0])));
    return name;
}

bool isNumber(const std::string& word)
{
    char* end = nullptr;
    std::strtod(word.c_str(), &end);
    // The whole word has to be used up, so "12px" fails at the p. An empty word leaves end on the
    // closing zero too, hence the extra test.
    return !word.empty() && *end == '\0';
}

bool isOneOf(const std::string& choices, const std::string& value)
{
    // The bars keep a part of a word from matching: "|lef|" is not in "|left|right|".
    return !value.empty() && ("|" + choices + "|").find("|" + value + "|") != std::string::npos;
}

bool areNumbers(const std::string& counts, const std::string& value)
{
    std::istringstream words(value);
    std::string word;
    int count = 0;
    for (; words >> word; ++count)
        if (!isNumber(word))
            return false;
    // "1 2 3" counts to 3, which "1|3" allows; an empty value counts to 0, which it does not.
    return isOneOf(counts, std::to_string(count));
}

bool isColour(const std::string& value)
{
    return (value.size() == 7 || value.size() == 9) && value[0] == '#' &&
           value.find_first_not_of("0123456789abcdefABCDEF", 1) == std::string::npos;
}

} // namespace

Vocabulary::Place Vocabulary::element(Place place, const std::string& name) const
{
    const auto found = place->find(name);
    return found != place->end() && found->is_object() ? &*found : nullptr;
}

bool Vocabulary::isObject(const std::string& name) const
{
    return name == "Object" || elements.contains(lowered(name));
}

// Asks "*" first, then the object's own entry, then for a Button that of the image. The name must
// be one that isObject accepts, since at throws for a missing entry.
std::string Vocabulary::attributeOfObject(const std::string& name, const std::string& attribute) const
{
    std::string kind = this->attribute(&elements.at("*"), attribute);
    if (kind.empty() && name != "Object")
        kind = this->attribute(&elements.at(lowered(name)), attribute);
    if (kind.empty() && name == "Button")
        kind = this->attribute(&elements.at("image"), attribute);
    return kind;
}

std::string Vocabulary::attribute(Place element, const std::string& attribute) const
{
    const auto found = element->find(attribute);
    std::string kind = found != element->end() && found->is_string() ? found->get<std::string>() : "";
    if (!kind.empty() && kind.back() == '!')
        kind.pop_back();
    return kind;
}

std::string Vocabulary::missing(Place element, const std::map<std::string, std::string>& attributes) const
{
    for (const auto& [name, kind] : element->items())
        if (kind.is_string() && kind.get_ref<const std::string&>().back() == '!' && !attributes.count(name))
            return name;
    return "";
}

std::string Vocabulary::complaint(const std::string& kind, const std::string& value)
{
    if (kind == "number")
        return isNumber(value) ? "" : "is no number";
    if (kind == "colour")
        return isColour(value) ? "" : "is no colour like #RRGGBB or #RRGGBBAA";
    // Has to come before the test for a bar, since "1|3 numbers" has one too. There word is 3,
    // which leaves "1|3" as the counts.
    if (const size_t word = kind.find(" numbers"); word != std::string::npos)
        return areNumbers(kind.substr(0, word), value) ? "" : "should be " + kind;
    if (kind.find('|') != std::string::npos)
        return isOneOf(kind, value) ? "" : "should be one of " + kind;
    return "";
}
