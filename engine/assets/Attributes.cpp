/*
 * Turns the attributes of XML elements into floats, vectors, flags, colours and curves, and throws
 * through fail when the text doesn't fit. The numeric readers go through readNumbers, most by way
 * of vector, so they share one grammar: finite numbers parted by spaces with nothing left over. A
 * fallback counts only where the attribute is absent; an empty one is an error for numbers and
 * flags, whereas pairs gives an empty list for both.
 */
#include "engine/assets/Attributes.h"

#include <charconv>

#include <glm/gtc/vec1.hpp>

namespace engine::attribute {

// Reads exactly count numbers.
static bool readNumbers(std::string_view text, float* numbers, int count)
{
    const char* at = text.data();
    const char* end = at + text.size();
    // from_chars doesn't skip blanks by itself, so this has to run before each number and once
    // more at the end.
    const auto skipBlanks = [&] {
        while (at != end && *at == ' ')
            ++at;
    };
    for (int i = 0; i < count; ++i) {
        skipBlanks();
        const auto [rest, error] = std::from_chars(at, end, numbers[i]);
        // from_chars takes "inf" and "nan", which isfinite refuses. A number has to end at a space
        // or at the end of the text, so "3px" fails instead of giving 3.
        if (error != std::errc() || !std::isfinite(numbers[i]) || (rest != end && *rest != ' '))
            return false;
        at = rest;
    }
    skipBlanks();
    // Anything behind the last number counts as an error: "1 2 3" is no pair.
    return at == end;
}

template <class Vector>
static Vector vector(const pugi::xml_node& node, const char* name, Vector fallback, const char* expected)
{
    const pugi::xml_attribute found = node.attribute(name);
    if (!found)
        return fallback;
    Vector result;
    // Writes through the address of the first component, as the floats of a glm vector lie side by
    // side. fail doesn't return, so a half-filled result never gets out.
    if (!readNumbers(found.value(), &result[0], Vector::length()))
        fail(node, name, expected);
    return result;
}

void fail(const pugi::xml_node& node, const char* name, const char* expected)
{
    throw std::runtime_error("<" + std::string(node.name()) + "> " + name + "=\"" +
                             node.attribute(name).value() + "\" should be " + expected);
}

bool has(const pugi::xml_node& node, const char* name)
{
    // empty tells that the attribute is absent, not that its value is "", so an attribute without
    // text still counts as there.
    return !node.attribute(name).empty();
}

std::string text(const pugi::xml_node& node, const char* name, const char* fallback)
{
    return node.attribute(name).as_string(fallback);
}

float number(const pugi::xml_node& node, const char* name, float fallback)
{
    return vector(node, name, glm::vec1(fallback), "a number").x;
}

int whole(const pugi::xml_node& node, const char* name, int fallback)
{
    const float value = number(node, name, float(fallback));
    // Up to a million a float holds each whole number exactly and the cast to int can't overflow.
    // "3.0" passes, "2.5" doesn't. The fallback goes through the same test.
    if (value != std::floor(value) || std::abs(value) > 1e6f)
        fail(node, name, "a whole number");
    return int(value);
}

bool flag(const pugi::xml_node& node, const char* name, bool fallback)
{
    return choice(node, name, {{"yes", true}, {"no", false}}, fallback);
}

vec2 pair(const pugi::xml_node& node, const char* name, vec2 fallback)
{
    return vector(node, name, fallback, "two numbers");
}

vec3 triple(const pugi::xml_node& node, const char* name, vec3 fallback)
{
    return vector(node, name, fallback, "three numbers");
}

vec4 four(const pugi::xml_node& node, const char* name, vec4 fallback)
{
    return vector(node, name, fallback, "four numbers");
}

std::vector<vec2> pairs(const pugi::xml_node& node, const char* name)
{
    std::vector<vec2> result;
    std::string_view rest = node.attribute(name).value();
    while (!rest.empty()) {
        // Without a comma find gives npos, which min turns into the length of the rest. In "0 1,2
        // 3" comma is 3: "0 1" is read, four characters go and "2 3" is left. A comma at the very
        // end is accepted, two in a row fail.
        const size_t comma = std::min(rest.find(','), rest.size());
        vec2 pair;
        if (!readNumbers(rest.substr(0, comma), &pair.x, 2))
            fail(node, name, "pairs of numbers with commas between them");
        result.push_back(pair);
        rest.remove_prefix(std::min(comma + 1, rest.size()));
    }
    return result;
}

Colour colour(const pugi::xml_node& node, const char* name, Colour fallback)
{
    const pugi::xml_attribute found = node.attribute(name);
    // fallback is also where parseColour puts its result, so it comes back unchanged only when the
    // attribute is absent.
    if (found && !parseColour(found.value(), fallback))
        fail(node, name, "a colour like #FFE35A or #FFE35A80");
    return fallback;
}

Curve curve(const pugi::xml_node& node, const char* name)
{
    Curve result = Curve::parse(node.attribute(name).value());
    // There is no fallback here: a missing attribute reaches parse as an empty text, and a curve
    // that comes back empty throws.
    if (result.isEmpty())
        fail(node, name, "a curve like \"0,0 0.5,1.1 1,1\"");
    return result;
}

} // namespace engine::attribute
