#pragma once

#include <array>
#include <functional>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "game/app/core/DateTime.h"
#include "game/app/core/StorageExtension.h"

// One member of a stored JSON object and the variable behind it.
struct SavedValue
{
    std::string key;
    std::function<Json()> write;
    // False when the JSON can't stand for the variable, which then stays as it is.
    std::function<bool(const Json&)> read;
};

namespace saved {

SavedValue number(const std::string& key, int& variable);
// Whole seconds; fractions are lost.
SavedValue seconds(const std::string& key, float& variable);
// 1 and 0.
SavedValue flag(const std::string& key, bool& variable);
// The other way round: 0 stands for true.
SavedValue invertedFlag(const std::string& key, bool& variable);
SavedValue text(const std::string& key, std::string& variable);
// A coin amount.
SavedValue digits(const std::string& key, std::string& variable);
SavedValue date(const std::string& key, DateTime& variable);
// "1|0|2|"
SavedValue list(const std::string& key, std::vector<int>& variable);

// Numbers, each followed by the separator. Nothing for a text that holds anything else.
std::string joined(std::span<const int> numbers, char separator);
std::optional<std::vector<int>> numbers(const std::string& text, char separator);

// A list that always has as many numbers.
template <size_t count> SavedValue list(const std::string& key, std::array<int, count>& variable)
{
    return {key, [&variable] { return Json(joined(variable, '|')); },
            [&variable](const Json& json) {
                const auto stored = json.is_string() ? numbers(json.get<std::string>(), '|') : std::nullopt;
                if (!stored || stored->size() != count)
                    return false;
                std::ranges::copy(*stored, variable.begin());
                return true;
            }};
}

} // namespace saved
