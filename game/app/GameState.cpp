#include "game/app/GameState.h"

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
    if (value.is_number())
        return value.get<double>();
    if (value.is_string())
        return std::strtod(value.get_ref<const std::string&>().c_str(), nullptr);
    return {};
}

std::optional<double> GameState::number(const std::string& path) const
{
    const size_t dot = path.find('.');
    const std::string leaf = dot == std::string::npos ? path : path.substr(dot + 1);
    for (const auto& [name, section] : sections) {
        if (dot != std::string::npos && name != path.substr(0, dot))
            continue;
        const Json part = section();
        if (part.is_object() && part.contains(leaf))
            return asNumber(part[leaf]);
    }
    return {};
}
