#pragma once

#include <cstddef>
#include <string>
#include <vector>

namespace engine {

// The transactions that were not copied into a store's file yet, as a game that was killed left them.
struct WriteLog
{
    static constexpr size_t pageSize = 4096;

    struct Page
    {
        size_t index;
        std::string bytes;
    };

    // That beside the file; empty where there is none.
    explicit WriteLog(const std::string& file);

    // The sound pages of all finished transactions, the oldest first.
    std::vector<Page> pages;
    // Finished transactions stand behind something unreadable. The database would drop them all without a
    // word, as it does with the unfinished last one.
    bool isDamaged = false;
};

} // namespace engine
