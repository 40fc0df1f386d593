#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/data/saving/SavedValue.h"

// The profile in the settings: each group of values that change together is one entry, written as soon as
// one of them has changed.
class SaveEntries
{
public:
    // Once, at the start. What an entry doesn't hold, or can't be read, stays as it is.
    static void Load();
    static void Write(std::string_view name);

private:
    struct Entry
    {
        std::string name;
        std::vector<SavedValue> values;
    };

    static const std::vector<Entry>& All();
};
