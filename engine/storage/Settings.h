#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <variant>

namespace engine {

// The player's stored entries: whole numbers, decimals and texts by key. A change is visible at once and
// written in one transaction at the end of the tick, so that the file always holds a state which existed.
class Settings
{
public:
    static Settings& get();

    // Opens the store in a folder, which is made if need be. Entries of a damaged file that can still be
    // read are kept and the file is set aside. Without a folder everything stays in memory.
    void open(const std::string& folder);

    bool has(const std::string& key) const;
    // An entry of another kind is converted where that makes sense; otherwise the fallback counts.
    int getInt(const std::string& key, int fallback = 0) const;
    float getFloat(const std::string& key, float fallback = 0) const;
    std::string getText(const std::string& key, const std::string& fallback = "") const;

    void set(const std::string& key, int value);
    void set(const std::string& key, float value);
    void set(const std::string& key, const std::string& value);
    void set(const std::string& key, const char* value) { set(key, std::string(value)); }
    void remove(const std::string& key);
    void clear();

    // The end of a tick.
    void commit();

private:
    using Value = std::variant<int64_t, double, std::string>;

    std::map<std::string, Value> values;
};

} // namespace engine
