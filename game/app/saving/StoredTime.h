#pragma once

#include <charconv>
#include <cstdint>
#include <string>

#include "engine/storage/Settings.h"

// A moment that lives in the settings, in seconds since 1970. It is stored as text: a whole number would end
// in 2038.
class StoredTime
{
public:
    explicit StoredTime(std::string key) : key(std::move(key)) {}
    StoredTime(const StoredTime&) = delete;

    // 0 while there is none.
    operator int64_t() const
    {
        const std::string text = engine::Settings::get().getText(key);
        int64_t seconds = 0;
        std::from_chars(text.data(), text.data() + text.size(), seconds);
        return seconds > 0 && seconds < end ? seconds : 0;
    }
    StoredTime& operator=(int64_t seconds)
    {
        engine::Settings::get().set(key, std::to_string(seconds));
        return *this;
    }

private:
    // The last year of the calendar, 9999.
    static constexpr int64_t end = 253402300800;

    const std::string key;
};
