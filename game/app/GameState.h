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
    // A number by its path ("battle.gold") or by its name alone; nothing when no section has it now.
    std::optional<double> number(const std::string& name) const;

private:
    std::vector<std::pair<std::string, Section>> sections;
};
