#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include <nlohmann/json.hpp>

// The game in numbers, for scripts and for balancing. Every floor that has something to tell adds a
// section of its own.
class GameState
{
public:
    using Json = nlohmann::ordered_json;
    using Section = std::function<Json()>;

    static GameState& get();

    // Nothing to tell now is a null.
    void add(const std::string& name, Section section);

    Json all() const;
    // A number by its path ("battle.player.gold"), or by its name alone if it stands directly in a section. Nothing
    // while its section has nothing to tell; a path that its section doesn't know is refused.
    std::optional<double> number(const std::string& name) const;

private:
    std::vector<std::pair<std::string, Section>> sections;
};
