/*
 * Keeps all entries in memory and writes the changed ones to the database at the end of a tick.
 * change() marks an entry and puts its address into waiting; commit() has write() store these and
 * forgets them only after that has worked. After a failure the database is closed, and a later try
 * goes through reopen(), which queues every entry again. open() reads the file, or salvages a
 * damaged one and puts a new file in its place through replaceFile() and finishReplacing().
 */
#include "engine/storage/Settings.h"

#include <charconv>
#include <cmath>
#include <filesystem>
#include <fstream>

#include "engine/core/Log.h"
#include "engine/storage/Database.h"
#include "engine/storage/Salvage.h"
#include "engine/storage/WriteLog.h"

namespace fs = std::filesystem;

namespace engine {

// Counted in commits that have something to write, not in time.
static constexpr int ticksBetweenTries = 120;

Settings& Settings::get()
{
    static Settings settings;
    return settings;
}

// Both stand here because the unique_ptr needs the complete Database, which the header only
// declares.
Settings::Settings() = default;
Settings::~Settings() = default;

// --- entries

const Value* Settings::find(const std::string& key) const
{
    const auto found = entries.find(key);
    // A removed entry stays in the map without a value until commit(), and counts as missing.
    return found != entries.end() && found->second.value ? &*found->second.value : nullptr;
}

bool Settings::has(const std::string& key) const
{
    return find(key) != nullptr;
}

static std::optional<double> asNumber(const Value& value)
{
    if (const auto* whole = std::get_if<int64_t>(&value))
        return double(*whole);
    if (const auto* decimal = std::get_if<double>(&value))
        return *decimal;
    const auto& text = std::get<std::string>(value);
    double number = 0;
    const auto [rest, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text has to be a number: "1e3" gives 1000, but "12px" and "" give nothing.
    // from_chars also accepts "inf" and "nan", hence the last check.
    const bool isNumber = error == std::errc() && rest == text.data() + text.size() && std::isfinite(number);
    return isNumber ? std::optional(number) : std::nullopt;
}

template <class Number> Number Settings::number(const std::string& key, Number fallback) const
{
    const Value* value = find(key);
    const std::optional<double> number = value ? asNumber(*value) : std::nullopt;
    // Converting a double that doesn't fit is undefined, so it is clamped first: 3e9 as an int
    // gives 2147483647. Decimals are cut, 2.9 to 2.
    return number ? Number(std::clamp<double>(*number, std::numeric_limits<Number>::lowest(),
                                              std::numeric_limits<Number>::max()))
                  : fallback;
}

int Settings::getInt(const std::string& key, int fallback) const
{
    return number(key, fallback);
}

float Settings::getFloat(const std::string& key, float fallback) const
{
    return number(key, fallback);
}

std::string Settings::getText(const std::string& key, const std::string& fallback) const
{
    const Value* value = find(key);
    if (!value)
        return fallback;
    if (const auto* text = std::get_if<std::string>(value))
        return *text;
    if (const auto* whole = std::get_if<int64_t>(value))
        return std::to_string(*whole);
    char decimal[32];
    // As a float again, since set() widened it: 0.1f reads "0.1" and not the longer digits of the
    // double. to_chars writes no final null, so its end pointer gives the length.
    return {decimal, std::to_chars(decimal, std::end(decimal), float(std::get<double>(*value))).ptr};
}

void Settings::set(const std::string& key, float value)
{
    // NaN doesn't even equal itself, so change() would take each repetition for a new value.
    if (std::isnan(value))
        log::error("\"" + key + "\" would not be a number any more; it stays as it was");
    else
        change(key, double(value));
}

void Settings::change(const std::string& key, std::optional<Value> value)
{
    auto& entry = *entries.try_emplace(key).first;
    // The kind counts too: a whole 5 and a decimal 5.0 are different values.
    if (entry.second.value == value)
        return;
    entry.second.value = std::move(value);
    // Set twice in a tick, an entry is queued once and written with its last value. The address
    // stays good while the map grows, since an unordered_map never moves its elements.
    if (!entry.second.isWaiting)
        waiting.push_back(&entry);
    entry.second.isWaiting = true;
}

void Settings::clear()
{
    // remove() only empties entries whose keys exist, so the map doesn't change under the loop;
    // commit() erases them.
    for (const auto& [key, entry] : entries)
        remove(key);
}

// --- file

void Settings::open(const std::string& folder)
{
    database.reset();
    // These point into entries and must go with them.
    waiting.clear();
    entries.clear();
    failing = false;
    file = folder.empty() ? "" : folder + "/player.db";
    if (file.empty())
        return;

    try {
        fs::create_directories(folder);
        load();
    } catch (const FileInUse&) {
        throw;
    } catch (const NewerFile&) {
        throw;
    } catch (const std::exception& problem) {
        if (fs::exists(file) && !std::ifstream(file))
            throw std::runtime_error(file + " can't be read");
        // The store can't be used, but the game can still read what is left. Salvage only reads,
        // and the first successful reopen() writes these entries out.
        fail(problem.what());
        for (auto& [key, value] : Salvage(file).entries)
            entries[key].value = std::move(value);
    }
}

void Settings::load()
{
    // Comes first, since an interrupted replacement may have left the damaged file, or none, under
    // the real name.
    finishReplacing();
    try {
        // The database would begin anew and throw the log away.
        if ((!fs::exists(file) || fs::file_size(file) == 0) && !WriteLog(file).pages.empty())
            throw DamagedFile("only its log is left");
        database = std::make_unique<Database>(file);
        database->readAll(
            [this](const std::string& key, Value value) { entries[key].value = std::move(value); });
    } catch (const DamagedFile& damage) {
        // The connection has to be closed before its files are renamed.
        database.reset();
        salvageDamaged(damage.what());
        database = std::make_unique<Database>(file);
    }
}

void Settings::salvageDamaged(const std::string& reason)
{
    Salvage salvage(file);
    // readAll may have delivered some entries before it met the damage.
    entries.clear();
    for (auto& [key, value] : salvage.entries)
        entries[key].value = std::move(value);
    const std::string aside = replaceFile();

    std::string lost;
    for (const std::string& key : salvage.lost)
        lost += (lost.empty() ? "" : ", ") + key;
    log::warning(file + " was damaged (" + reason + ") and is now " + aside + "; kept " +
                 std::to_string(entries.size()) + " entries, lost " +
                 (lost.empty() ? "none that is known" : lost));
}

// By one that holds the entries as they are now. Answers where the old one went.
std::string Settings::replaceFile() const
{
    std::vector<Database::Change> all;
    // Each Change refers to its entry instead of copying it, so entries must stay untouched until
    // the write is done.
    for (const auto& [key, entry] : entries)
        all.push_back({key, entry.value});

    // Only a complete copy gets the name that finishReplacing looks for.
    const std::string unfinished = file + ".part";
    fs::remove(unfinished);
    // This temporary is closed at the end of the line, before the file is renamed.
    Database(unfinished).write(all);
    fs::rename(unfinished, file + ".new");
    return finishReplacing();
}

// Puts the damaged file aside and the new one in its place. The game may end between any two of these
// steps; the next start goes on with them.
std::string Settings::finishReplacing() const
{
    if (!fs::exists(file + ".new"))
        return {};
    std::string aside;
    // Only the main file's name is tested, and that file moves last. If the game ends after "-wal"
    // went to ".damaged-1-wal", the next start picks ".damaged-1" again and the parts stay
    // together.
    for (int i = 1; aside.empty() || fs::exists(aside); ++i)
        aside = file + ".damaged-" + std::to_string(i);
    // The old log must be gone before the new file takes the name, or it would be taken for the
    // new file's log.
    for (const char* part : {"-wal", "-shm", ""})
        if (fs::exists(file + part))
            fs::rename(file + part, aside + part);
    fs::rename(file + ".new", file);
    return aside;
}

void Settings::commit()
{
    if (waiting.empty() && !isSettling)
        return;
    if (!file.empty() && !write())
        return;
    isSettling = false;
    // Without a file this part alone runs. Erasing one entry leaves the addresses of the others
    // good.
    for (Entries::value_type* entry : std::exchange(waiting, {})) {
        entry->second.isWaiting = false;
        if (!entry->second.value)
            entries.erase(entry->first);
    }
}

bool Settings::write()
{
    // The tick that settles may be the game's last one.
    if (failing && --ticksToNextTry > 0 && !isSettling)
        return false;
    try {
        // A file that somebody has deleted takes every change, and keeps none.
        if (!fs::exists(file))
            database.reset();
        // Has to come before the changes are collected, because it adds to waiting.
        if (!database)
            reopen();
        std::vector<Database::Change> changes;
        for (const Entries::value_type* entry : waiting)
            changes.push_back({entry->first, entry->second.value});
        database->write(changes);
        if (isSettling)
            database->mergeLog();
        // Reached only when nothing has thrown. Until then waiting is kept, so the same changes
        // are written again.
        failing = false;
    } catch (const std::exception& problem) {
        fail(problem.what());
    }
    return !failing;
}

// Anything may have happened to the file meanwhile, so it gets all entries again.
void Settings::reopen()
{
    // The exchange skips those already queued, so none is written twice. Nothing is read back:
    // memory is newer than the file.
    for (auto& entry : entries)
        if (!std::exchange(entry.second.isWaiting, true))
            waiting.push_back(&entry);

    fs::create_directories(fs::path(file).parent_path());
    try {
        database = std::make_unique<Database>(file);
    } catch (const DamagedFile&) {
        replaceFile();
        database = std::make_unique<Database>(file);
    }
}

// A file that was opened while it took no changes never would, so each try opens it anew.
void Settings::fail(const std::string& reason)
{
    if (!failing)
        log::warning("Nothing can be saved in " + file + " now: " + reason);
    database.reset();
    failing = true;
    // Left on, it would make write() try at every tick in spite of the countdown.
    isSettling = false;
    ticksToNextTry = ticksBetweenTries;
}

} // namespace engine
