#pragma once

#include <array>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <vector>

#include <nlohmann/json.hpp>

#include "engine/assets/Fault.h"
#include "engine/assets/Model.h"

// The language of models and sceneries. Everything here throws when a text makes no sense.
namespace engine::modelText {

using Json = nlohmann::ordered_json;

// Does something; what it throws becomes a Fault below that name.
template <class Work> void in(const std::string& name, Work work)
{
    try {
        work();
    } catch (const std::exception& cause) {
        throw Fault(name, cause);
    }
}

// What a text is "based on" comes first; then it changes that entry by entry, and null takes one away.
Json parse(const std::string& text);

// The entries of a table, which may be missing.
const Json& table(const Json& json, const char* key);
template <class Work> void forEach(const Json& json, const char* key, Work work)
{
    for (const auto& [name, entry] : table(json, key).items())
        in(key, [&, &name = name, &entry = entry] { in(name, [&] { work(name, entry); }); });
}
// Nobody would notice a misspelt member.
void allowOnly(const Json& json, std::initializer_list<std::string_view> members);

std::vector<std::string> split(const std::string& text, char separator);
vec3 vector(const Json& from, const char* key, float otherwise = 0);

// Colours as "#FFC233 .5", or as the role whose colour they share. The alpha is that of colours without one.
Palette palette(const Json& colours, float alpha = 0);

// The numbers of a text; those that it leaves out stay as they are.
template <size_t Count>
std::array<float, Count> numbers(const std::string& text, std::array<float, Count> result)
{
    const char* at = text.c_str();
    for (float& number : result) {
        char* end = nullptr;
        const float value = std::strtof(at, &end);
        if (end == at)
            break;
        number = value;
        at = end;
    }
    if (std::string_view(at).find_first_not_of(' ') != std::string_view::npos)
        throw std::runtime_error("these should be at most " + std::to_string(Count) + " numbers: " + text);
    return result;
}

} // namespace engine::modelText
