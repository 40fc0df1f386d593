#pragma once

#include <memory>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/storage/Value.h"

namespace engine {

class Database;

// The player's stored entries: whole numbers, decimals and texts by key. A change is visible at once and
// written in one transaction at the end of the tick, so that the file always holds a state which existed.
class Settings
{
public:
    static Settings& get();

    Settings();
    ~Settings();

    // Opens the store in a folder, which is made if need be. Entries of a damaged file that can still be
    // read are kept and the file is set aside. Without a folder everything stays in memory. Throws when
    // another game has the store, when a newer version made it, or when it is there and can't be read: going
    // on would bury its progress.
    void open(const std::string& folder);

    // For a copy of the process: the file stays the original's, and all changes stay in memory.
    void leaveFile() { file.clear(); }

    bool has(const std::string& key) const;
    // An entry of another kind is converted; a text that is no number gives the fallback.
    int getInt(const std::string& key, int fallback = 0) const;
    float getFloat(const std::string& key, float fallback = 0) const;
    std::string getText(const std::string& key, const std::string& fallback = "") const;

    void set(const std::string& key, int value) { change(key, int64_t(value)); }
    void set(const std::string& key, float value);
    void set(const std::string& key, const std::string& value) { change(key, value); }
    void set(const std::string& key, const char* value) { change(key, std::string(value)); }
    void remove(const std::string& key) { change(key, std::nullopt); }
    void clear();

    // The end of a tick.
    void commit();
    // With this tick's end, all entries go from the store's log into its file, where damage takes only what
    // it hits. That waits for the disk, so it is for quiet moments.
    void settle() { isSettling = true; }
    // The last changes could not be written. They are kept, and tried again.
    bool isFailing() const { return failing; }

private:
    struct Entry
    {
        // Nothing once it is removed.
        std::optional<Value> value;
        bool isWaiting = false;
    };
    using Entries = std::unordered_map<std::string, Entry>;

    const Value* find(const std::string& key) const;
    template <class Number> Number number(const std::string& key, Number fallback) const;
    void change(const std::string& key, std::optional<Value> value);
    void load();
    void salvageDamaged(const std::string& reason);
    std::string replaceFile() const;
    std::string finishReplacing() const;
    bool write();
    void reopen();
    void fail(const std::string& reason);

    Entries entries;
    // Those that were changed since the last tick.
    std::vector<Entries::value_type*> waiting;
    std::string file;
    std::unique_ptr<Database> database;
    bool isSettling = false;
    bool failing = false;
    int ticksToNextTry = 0;
};

} // namespace engine
