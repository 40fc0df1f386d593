/*
 * Keeps keys and values in one SQLite table, each row with a checksum over both. Opening checks
 * the file in steps, from its head over the log to its pages, before the statements for write()
 * are prepared; readAll() then checks each row before it hands it out. Errors met by prepare() and
 * step() end in fail(), which picks the exception that tells a damaged file from one in use.
 */
#include "engine/storage/Database.h"

#include <fstream>

#include <sqlite3.h>

#include "engine/storage/WriteLog.h"

namespace engine {

namespace {

constexpr int ownFiles = 0x544D5331;
// Rises when an older game could no longer read what is in the file; that one then leaves it alone.
constexpr int version = 1;

void bind(sqlite3_stmt& statement, int place, const std::string& text)
{
    // SQLITE_STATIC makes no copy: the string must live and stay unchanged until the statement has
    // run.
    sqlite3_bind_text64(&statement, place, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8);
}

void bind(sqlite3_stmt& statement, int place, const Value& value)
{
    if (const auto* whole = std::get_if<int64_t>(&value))
        sqlite3_bind_int64(&statement, place, *whole);
    else if (const auto* decimal = std::get_if<double>(&value))
        sqlite3_bind_double(&statement, place, *decimal);
    else
        bind(statement, place, std::get<std::string>(value));
}

std::string text(sqlite3_stmt& statement, int column)
{
    const void* bytes = sqlite3_column_blob(&statement, column);
    return std::string(static_cast<const char*>(bytes), size_t(sqlite3_column_bytes(&statement, column)));
}

Value value(sqlite3_stmt& statement, int column)
{
    switch (sqlite3_column_type(&statement, column)) {
    case SQLITE_INTEGER:
        return int64_t(sqlite3_column_int64(&statement, column));
    case SQLITE_FLOAT:
        return sqlite3_column_double(&statement, column);
    default:
        return text(statement, column);
    }
}

// A file that claims a later format would open without a word, and take no change.
void checkFormat(const std::string& file)
{
    constexpr int writeFormatAt = 18, latestFormat = 2;
    // A missing or shorter file gives end-of-file here, which is -1 and passes, so a new one can
    // be made.
    if (std::ifstream(file, std::ios::binary).seekg(writeFormatAt).get() > latestFormat)
        throw DamagedFile("its head was changed");
}

} // namespace

void Database::Closer::operator()(sqlite3* connection) const
{
    // SQLite doesn't close while statements are left, so these have to be finalised first.
    sqlite3_close(connection);
}

void Database::Closer::operator()(sqlite3_stmt* statement) const
{
    sqlite3_finalize(statement);
}

Database::Database(const std::string& file)
{
    checkFormat(file);
    sqlite3* opened = nullptr;
    const int result = sqlite3_open(file.c_str(), &opened);
    // Taken over before the result is looked at: a failed opening can leave a connection too,
    // which fail() reads and which must be closed.
    connection.reset(opened);
    if (result != SQLITE_OK)
        fail();

    sqlite3_busy_timeout(opened, 1000);
    run("PRAGMA locking_mode = EXCLUSIVE");
    run("PRAGMA secure_delete = ON"); // old rows must not come back when a damaged file is read
    run("PRAGMA journal_mode = WAL");
    run("PRAGMA synchronous = NORMAL");
    run("PRAGMA wal_autocheckpoint = 4000"); // only then does a tick wait for the disk

    // Only now the file is this game's alone. One that is refused stays as it is, and so does its log.
    const auto refuse = [opened](const auto& reason) {
        // The throw destroys the connection, and closing it would otherwise merge the log into the
        // file.
        sqlite3_db_config(opened, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
        throw reason;
    };
    if (isNewer())
        refuse(NewerFile("The progress was saved by a newer version of the game"));
    if (WriteLog(file).isDamaged)
        refuse(DamagedFile("its log was changed"));
    // Zero as long as no table was ever made, as in a new file.
    if (number("PRAGMA schema_version") == 0)
        create();
    else
        check();

    begin = prepare("BEGIN IMMEDIATE");
    commit = prepare("COMMIT");
    rollback = prepare("ROLLBACK");
    put = prepare(
        "INSERT INTO entries VALUES (?, ?, ?) ON CONFLICT (key) DO UPDATE SET value = excluded.value, "
        "sum = excluded.sum");
    remove = prepare("DELETE FROM entries WHERE key = ?");
}

bool Database::isNewer()
{
    return number("PRAGMA application_id") == ownFiles && number("PRAGMA user_version") > version;
}

void Database::create()
{
    // One transaction, so a file cut off halfway still has schema version 0 and is created afresh
    // next time.
    run("BEGIN IMMEDIATE");
    run(("PRAGMA application_id = " + std::to_string(ownFiles)).c_str());
    run(("PRAGMA user_version = " + std::to_string(version)).c_str());
    // Without a declared type the value column stores what it is given: 3.0 stays a decimal, and
    // value() reads back the same kind that went into the checksum.
    run("CREATE TABLE entries (key TEXT PRIMARY KEY, value, sum)");
    run("COMMIT");
}

void Database::check()
{
    if (number("PRAGMA application_id") != ownFiles || number("PRAGMA user_version") != version)
        throw DamagedFile("it was made by something else");
    const Statement result = prepare("PRAGMA integrity_check(1)");
    if (!step(*result) || text(*result, 0) != "ok")
        throw DamagedFile("its pages don't fit together");
}

void Database::readAll(const std::function<void(const std::string& key, Value value)>& take)
{
    const Statement rows = prepare("SELECT key, value, sum FROM entries");
    while (step(*rows)) {
        const std::string key = text(*rows, 0);
        Value found = value(*rows, 1);
        if (checksum(key, found) != sqlite3_column_int64(rows.get(), 2))
            throw DamagedFile("an entry was changed");
        // Rows before a changed one have already been handed over when the check above throws.
        take(key, std::move(found));
    }
}

void Database::write(const std::vector<Change>& changes)
{
    // Outside the try: if this fails, there is nothing to roll back.
    run(*begin);
    try {
        for (const auto& [key, value] : changes) {
            sqlite3_stmt& statement = value ? *put : *remove;
            bind(statement, 1, key);
            if (value) {
                bind(statement, 2, *value);
                sqlite3_bind_int64(&statement, 3, checksum(key, *value));
            }
            run(statement);
        }
        run(*commit);
    } catch (...) {
        // Not through run(), whose own exception would replace the one on its way; a rollback
        // fails, for instance, where SQLite has already undone the changes itself.
        sqlite3_step(rollback.get());
        sqlite3_reset(rollback.get());
        throw;
    }
}

void Database::mergeLog()
{
    run("PRAGMA wal_checkpoint(TRUNCATE)");
}

Database::Statement Database::prepare(const char* sql)
{
    sqlite3_stmt* statement = nullptr;
    if (sqlite3_prepare_v2(connection.get(), sql, -1, &statement, nullptr) != SQLITE_OK)
        fail();
    return Statement(statement);
}

void Database::run(sqlite3_stmt& statement)
{
    while (step(statement)) {}
    sqlite3_reset(&statement);
}

bool Database::step(sqlite3_stmt& statement)
{
    const int result = sqlite3_step(&statement);
    if (result == SQLITE_ROW)
        return true;
    if (result == SQLITE_DONE)
        return false;
    // Leaves the statement ready for another use; the error stays readable for fail().
    sqlite3_reset(&statement);
    fail();
}

int Database::number(const char* sql)
{
    const Statement statement = prepare(sql);
    return step(*statement) ? sqlite3_column_int(statement.get(), 0) : 0;
}

void Database::fail()
{
    const std::string reason = connection ? sqlite3_errmsg(connection.get()) : "out of memory";
    const int code = connection ? sqlite3_errcode(connection.get()) : SQLITE_NOMEM;
    // SQLITE_ERROR counts as damage because the SQL is fixed text: it comes up, for instance, when
    // the file's entries table lacks a column.
    if (code == SQLITE_CORRUPT || code == SQLITE_NOTADB || code == SQLITE_ERROR)
        throw DamagedFile(reason);
    if (code == SQLITE_BUSY)
        throw FileInUse("The game is running already");
    throw std::runtime_error(reason);
}

} // namespace engine
