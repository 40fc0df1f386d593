/*
 * Collects named sections, each a function that is called anew for every question, so that the
 * answers are always current. all() joins them into one object, and number() looks up a single
 * value.
 */
#include "game/app/GameState.h"

#include <algorithm>
#include <stdexcept>

GameState& GameState::get()
{
    static GameState state;
    return state;
}

void GameState::add(const std::string& name, Section section)
{
    sections.emplace_back(name, std::move(section));
}

GameState::Json GameState::all() const
{
    Json state = Json::object();
    for (const auto& [name, section] : sections)
        if (Json part = section(); !part.is_null())
            state[name] = std::move(part);
    return state;
}

// Coins are kept as digits, since there can be more of them than a number holds.
static std::optional<double> asNumber(const GameState::Json& value)
{
    if (value.is_boolean())
        return value.get<bool>() ? 1 : 0;
    if (value.is_number())
        return value.get<double>();
    // "12000" gives 12000; a text that doesn't start with a number gives 0.
    if (value.is_string())
        return std::strtod(value.get_ref<const std::string&>().c_str(), nullptr);
    return {};
}

static std::optional<double> numberIn(const GameState::Json& part, std::string path)
{
    // "player.gold" becomes the JSON pointer "/player/gold".
    std::ranges::replace(path, '.', '/');
    const GameState::Json::json_pointer place("/" + path);
    return part.contains(place) ? asNumber(part[place]) : std::nullopt;
}

std::optional<double> GameState::number(const std::string& path) const
{
    const size_t dot = path.find('.');
    if (dot == std::string::npos) {
        // Without a dot, the first section added that has the number wins.
        for (const auto& [name, section] : sections)
            if (const std::optional<double> found = numberIn(section(), path))
                return found;
        return {};
    }

    const auto named = std::ranges::find(sections, path.substr(0, dot), &std::pair<std::string, Section>::first);
    const Json part = named == sections.end() ? Json::object() : named->second();
    const std::optional<double> found = numberIn(part, path.substr(dot + 1));
    // An unknown section counts as an empty object, not as null, so a misspelt name throws too.
    if (!found && !part.is_null())
        throw std::runtime_error("the state has no number " + path);
    return found;
}
