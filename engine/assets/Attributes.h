#pragma once

#include <initializer_list>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include <pugixml.hpp>

#include "engine/core/Ease.h"
#include "engine/core/Math.h"

namespace engine::attribute {

// The attributes of a template's element as values, for Component::read. One that is missing gives the
// fallback; one that makes no sense throws, and the template adds its name and the line.

bool has(const pugi::xml_node& node, const char* name);
std::string text(const pugi::xml_node& node, const char* name, const char* fallback = "");
float number(const pugi::xml_node& node, const char* name, float fallback = 0);
int whole(const pugi::xml_node& node, const char* name, int fallback = 0);
// "yes" or "no".
bool flag(const pugi::xml_node& node, const char* name, bool fallback = false);
// Numbers with blanks between them.
vec2 pair(const pugi::xml_node& node, const char* name, vec2 fallback = vec2(0));
vec3 triple(const pugi::xml_node& node, const char* name, vec3 fallback = vec3(0));
vec4 four(const pugi::xml_node& node, const char* name, vec4 fallback = vec4(0));
// Any number of pairs with commas between them.
std::vector<vec2> pairs(const pugi::xml_node& node, const char* name);
Colour colour(const pugi::xml_node& node, const char* name, Colour fallback = white);
// A curve as Curve::parse reads it.
Curve curve(const pugi::xml_node& node, const char* name);

[[noreturn]] void fail(const pugi::xml_node& node, const char* name, const char* expected);

// One of several words:
//
//     way = attribute::choice(node, "way", {{"vertical", Way::Vertical}, {"horizontal", Way::Horizontal}},
//     way);
template <class T>
T choice(const pugi::xml_node& node, const char* name,
         std::initializer_list<std::pair<std::string_view, T>> words, T fallback)
{
    const pugi::xml_attribute found = node.attribute(name);
    if (!found)
        return fallback;
    for (const auto& [word, value] : words)
        if (word == found.value())
            return value;
    fail(node, name, "a word that it knows");
}

} // namespace engine::attribute
