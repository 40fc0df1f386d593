#pragma once

#include <algorithm>
#include <string>

#include "engine/storage/Settings.h"

// A whole number that lives in the settings.
class StoredInt
{
public:
    // More than anybody counts in play, and small enough to add and multiply a little without overflow.
    static constexpr int mostCounted = 10'000'000;

    struct Limits
    {
        int least = 0;
        int most = mostCounted;
        // Until it is set, and in place of a stored number beyond the limits.
        int initial = least;
    };

    explicit StoredInt(std::string key) : key(std::move(key)) {}
    StoredInt(std::string key, Limits limits) : key(std::move(key)), limits(limits) {}
    StoredInt(const StoredInt&) = delete;

    operator int() const
    {
        const int value = engine::Settings::get().getInt(key, limits.initial);
        return value < limits.least || value > limits.most ? limits.initial : value;
    }
    // Goes no further than the limits.
    StoredInt& operator=(int value)
    {
        engine::Settings::get().set(key, std::clamp(value, limits.least, limits.most));
        return *this;
    }

private:
    const std::string key;
    const Limits limits;
};
