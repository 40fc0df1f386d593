#pragma once

#include <string>

// A count that begins anew each day, by the network's date where it is known.
class DailyCount
{
public:
    // The keys of the count, its day of the month and its month in the settings.
    DailyCount(std::string key, std::string dayKey, std::string monthKey)
        : key(std::move(key)), dayKey(std::move(dayKey)), monthKey(std::move(monthKey))
    {
    }

    int Today() const;
    void Add() const;

private:
    bool IsFromToday() const;

    std::string key;
    std::string dayKey;
    std::string monthKey;
};
