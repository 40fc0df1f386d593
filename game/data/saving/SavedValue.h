#pragma once

#include <array>
#include <functional>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "game/app/core/DateTime.h"
#include "game/app/saving/StorageExtension.h"
#include "game/app/saving/StoredInt.h"

// One member of a stored JSON object and the variable behind it.
struct SavedValue
{
    std::string key;
    std::function<Json()> write;
    // False when the JSON can't stand for the variable, which then stays as it is.
    std::function<bool(const Json&)> read;
};

namespace saved {

// What lies beyond the limits is damage, and is never written.
SavedValue number(const std::string& key, int& variable, int least = 0, int most = StoredInt::mostCounted);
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

// "1|0|2|": numbers, each followed by a bar. Nothing for a text that holds anything else.
std::string joined(std::span<const int> numbers);
std::optional<std::vector<int>> numbers(const std::string& text);

SavedValue list(const std::string& key, std::vector<int>& variable);
// One that always has as many numbers, wherever they are kept.
SavedValue list(const std::string& key, size_t count, std::function<std::vector<int>()> write,
                std::function<void(const std::vector<int>&)> read);
template <size_t count> SavedValue list(const std::string& key, std::array<int, count>& variable)
{
    return list(
        key, count, [&variable] { return std::vector<int>(variable.begin(), variable.end()); },
        [&variable](const std::vector<int>& stored) { std::ranges::copy(stored, variable.begin()); });
}

} // namespace saved
