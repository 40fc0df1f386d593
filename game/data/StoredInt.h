#pragma once

#include "engine/storage/Settings.h"

// A whole number that lives in the settings; 0 until it is set.
class StoredInt
{
public:
    explicit StoredInt(const char* key) : key(key) {}
    StoredInt(const StoredInt&) = delete;

    operator int() const { return engine::Settings::get().getInt(key); }
    StoredInt& operator=(int value)
    {
        engine::Settings::get().set(key, value);
        return *this;
    }

private:
    const char* const key;
};
