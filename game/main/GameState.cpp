/*
 * Collects named sections of state and answers questions about them. Sections are functions, so
 * each call of all gives the values of that moment.
 */
#include "game/main/GameState.h"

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
    // A section that returns null is left out. Of two with the same name, the later one wins.
    for (const auto& [name, section] : sections)
        if (Json part = section(); !part.is_null())
            state[name] = std::move(part);
    return state;
}

std::optional<double> GameState::number(const std::string& name) const
{
    const Json state = all();
    const size_t dot = name.find('.');
    // "player.coins" looks for "coins" in "player" only; plain "coins" searches the sections in
    // turn and takes the first number.
    const std::string leaf = dot == std::string::npos ? name : name.substr(dot + 1);
    for (const auto& [section, part] : state.items()) {
        if (dot != std::string::npos && section != name.substr(0, dot))
            continue;
        if (section == name && part.is_number())
            return part.get<double>();
        if (part.is_object() && part.contains(leaf) && part[leaf].is_number())
            return part[leaf].get<double>();
    }
    return {};
}
