/*
 * Writes log lines to stderr and remembers the number of errors and the newest one for whoever
 * asks later.
 */
#include "engine/core/Log.h"

#include <cstdio>

namespace engine::log {

namespace {
int errors = 0;
std::string newestError;
bool isQuiet = false;
} // namespace

void info(const std::string& line)
{
    if (!isQuiet)
        std::fprintf(stderr, "%s\n", line.c_str());
}

void warning(const std::string& line)
{
    std::fprintf(stderr, "warning: %s\n", line.c_str());
}

void error(const std::string& line)
{
    ++errors;
    newestError = line;
    std::fprintf(stderr, "error: %s\n", line.c_str());
}

int errorCount()
{
    return errors;
}

const std::string& lastError()
{
    return newestError;
}

void setQuiet(bool quiet)
{
    isQuiet = quiet;
}

// Only exceptions derived from std::exception are caught; anything else passes on to the caller.
// What the piece did before it failed stays done.
bool guarded(const char* where, const std::function<void()>& piece)
{
    try {
        piece();
        return true;
    } catch (const std::exception& e) {
        error(std::string(where) + ": " + e.what());
    }
    return false;
}

} // namespace engine::log
