/*
 * Keeps finished bytes as files in one folder, each named by the hash of the text it was made
 * from. get reads that file if it exists and otherwise calls make and writes it, noting the name
 * in used either way. clean removes what used doesn't hold; it takes no lock, so it has to wait
 * until the last get is done.
 */
#include "tools/pack/Cache.h"

#include <cstdint>
#include <cstdio>

#include "tools/pack/Files.h"

Cache::Cache(std::filesystem::path folder) : folder(std::move(folder))
{
    std::filesystem::create_directories(this->folder);
}

bool Cache::isAt(const std::filesystem::path& folder)
{
    if (!std::filesystem::is_directory(folder))
        return false;
    int kept = 0;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        const std::string name = entry.path().filename();
        // The packer's note on its last run.
        if (name == "state")
            continue;
        if (name.size() != fingerprint("").size() || name.find_first_not_of("0123456789abcdef") != name.npos)
            return false;
        ++kept;
    }
    return kept > 0;
}

std::string Cache::get(const std::string& madeFrom, const std::function<std::string()>& make)
{
    const std::string name = fingerprint(madeFrom);
    {
        // Only the set is guarded. make runs outside the lock, so two threads with the same text
        // may both make it.
        const std::lock_guard hold(lock);
        used.insert(name);
    }

    const auto file = folder / name;
    if (std::filesystem::exists(file))
        return readFile(file);
    std::string made = make();
    writeFile(file, made);
    return made;
}

void Cache::clean() const
{
    // No get names the note called state, so it goes too; the program writes it again after the
    // run.
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (!used.count(entry.path().filename().string()))
            std::filesystem::remove(entry);
}

std::string fingerprint(const std::string& text)
{
    // FNV-1a over 64 bits.
    uint64_t sum = 14695981039346656037u;
    for (const unsigned char byte : text)
        sum = (sum ^ byte) * 1099511628211u;
    char name[17];
    std::snprintf(name, sizeof name, "%016llx", static_cast<unsigned long long>(sum));
    return name;
}
