/*
 * Compares two changed entries stored through Settings with a plain SQLite transaction that writes
 * two rows. Both keep their files in one temporary folder, named after the process and removed
 * before and after.
 */
#include <filesystem>

#include <sqlite3.h>
#include <unistd.h>

#include "bench/Bench.h"
#include "bench/Rows.h"
#include "game/Common.h"

// What a coin more or less costs.
void benchSettings()
{
    const std::string folder = std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid()));
    std::filesystem::remove_all(folder);
    {
        // The block closes the settings before their folder is deleted.
        Settings settings;
        settings.open(folder);
        int coins = 0;
        const auto change = [&] {
            // The number grows with each run, so there is always something new to store.
            settings.set("coins", ++coins);
            settings.set("coinData", "{\"coins\":\"" + std::to_string(coins) + "\"}");
            settings.commit();
        };

        sqlite3* bare = nullptr;
        sqlite3_open((folder + "/bare.db").c_str(), &bare);
        sqlite3_exec(
            bare,
            "PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;"
            "CREATE TABLE entries (key INTEGER PRIMARY KEY, value)",
            nullptr, nullptr, nullptr);
        std::vector<sqlite3_stmt*> statements;
        // Each statement is prepared once and reset after use, so only its execution is timed.
        for (const char* sql : {"BEGIN", "REPLACE INTO entries VALUES (1, random())",
                                "REPLACE INTO entries VALUES (2, hex(random()))", "COMMIT"})
            sqlite3_prepare_v2(bare, sql, -1, &statements.emplace_back(), nullptr);
        const auto write = [&] {
            for (sqlite3_stmt* statement : statements) {
                sqlite3_step(statement);
                sqlite3_reset(statement);
            }
        };
        compare("two entries stored; bare: an SQLite transaction", 0.05, change, write);
        // SQLite refuses to close a connection that still has unfinalised statements.
        for (sqlite3_stmt* statement : statements)
            sqlite3_finalize(statement);
        sqlite3_close(bare);
    }
    std::filesystem::remove_all(folder);
}
