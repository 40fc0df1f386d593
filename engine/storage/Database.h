#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/storage/Value.h"

struct sqlite3;
struct sqlite3_stmt;

namespace engine {

// The file is there, but it isn't what was once written.
struct DamagedFile : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

// Another game has the file.
struct FileInUse : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

// A later version of the game made the file, and only such a one knows what is in it.
struct NewerFile : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

// The file that keeps the settings from run to run. Everything throws when the file can't be used.
class Database
{
public:
    // Only one game at a time can have a file.
    explicit Database(const std::string& file);

    void readAll(const std::function<void(const std::string& key, Value value)>& take);

    // An entry without a value is removed.
    struct Change
    {
        const std::string& key;
        const std::optional<Value>& value;
    };
    // All of them or, if the game ends meanwhile, none.
    void write(const std::vector<Change>& changes);
    // Changes go into a log beside the file first. This moves them into the file, and waits for the disk.
    void mergeLog();

private:
    struct Closer
    {
        void operator()(sqlite3* connection) const;
        void operator()(sqlite3_stmt* statement) const;
    };
    using Statement = std::unique_ptr<sqlite3_stmt, Closer>;

    bool isNewer();
    void create();
    void check();
    Statement prepare(const char* sql);
    void run(const char* sql) { run(*prepare(sql)); }
    void run(sqlite3_stmt& statement);
    bool step(sqlite3_stmt& statement);
    int number(const char* sql);
    [[noreturn]] void fail();

    std::unique_ptr<sqlite3, Closer> connection;
    Statement begin, commit, rollback, put, remove;
};

} // namespace engine
