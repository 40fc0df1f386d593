#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/app/saving/StorageExtension.h"

// A list in the settings, as the one member of a JSON object.
struct StoredList
{
    const char* key;
    const char* member;

    // Nothing when none is stored, or when its text can't be read.
    std::optional<Json> Read() const;
    // Those of its entries that are whole numbers from 0 to the most.
    std::vector<int> Numbers(int most) const;
    void Write(const Json& list) const;
};
