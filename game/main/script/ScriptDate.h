#pragma once

#include <cstdint>
#include <string>

// A date with its time zone, as "2026-03-02T12:00:00+08:00".
struct ScriptDate
{
    int64_t utcMilliseconds;
    int zoneMinutes;

    // Throws when the text is none.
    static ScriptDate parse(const std::string& text);
    std::string text() const;
};
