#include "engine/storage/Settings.h"

namespace engine {

Settings& Settings::get()
{
    static Settings settings;
    return settings;
}

void Settings::open(const std::string&) {}

bool Settings::has(const std::string& key) const
{
    return values.count(key) > 0;
}

int Settings::getInt(const std::string& key, int fallback) const
{
    const auto found = values.find(key);
    if (found == values.end())
        return fallback;
    if (const auto* whole = std::get_if<int64_t>(&found->second))
        return int(*whole);
    if (const auto* decimal = std::get_if<double>(&found->second))
        return int(*decimal);
    return fallback;
}

float Settings::getFloat(const std::string& key, float fallback) const
{
    const auto found = values.find(key);
    if (found == values.end())
        return fallback;
    if (const auto* whole = std::get_if<int64_t>(&found->second))
        return float(*whole);
    if (const auto* decimal = std::get_if<double>(&found->second))
        return float(*decimal);
    return fallback;
}

std::string Settings::getText(const std::string& key, const std::string& fallback) const
{
    const auto found = values.find(key);
    if (found == values.end())
        return fallback;
    if (const auto* text = std::get_if<std::string>(&found->second))
        return *text;
    return fallback;
}

void Settings::set(const std::string& key, int value)
{
    values[key] = int64_t(value);
}

void Settings::set(const std::string& key, float value)
{
    values[key] = double(value);
}

void Settings::set(const std::string& key, const std::string& value)
{
    values[key] = value;
}

void Settings::remove(const std::string& key)
{
    values.erase(key);
}

void Settings::clear()
{
    values.clear();
}

void Settings::commit() {}

} // namespace engine
