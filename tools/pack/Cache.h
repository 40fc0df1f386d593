#pragma once

#include <filesystem>
#include <functional>
#include <mutex>
#include <set>
#include <string>

// Finished pictures and sounds, kept under a fingerprint of everything that they were made from: what has
// not changed is never made twice.
class Cache
{
public:
    explicit Cache(std::filesystem::path folder);

    // Tells it from a folder of the same name that somebody else has made.
    static bool isAt(const std::filesystem::path& folder);

    // May be called from several threads.
    std::string get(const std::string& madeFrom, const std::function<std::string()>& make);
    // Throws away what this run had no use for.
    void clean() const;

private:
    const std::filesystem::path folder;
    std::mutex lock;
    std::set<std::string> used;
};

// A short name for any text, the same on every machine.
std::string fingerprint(const std::string& text);
