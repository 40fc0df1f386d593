#pragma once

#include <functional>
#include <string>

namespace engine::log {

// One line each. An error is something a player or developer should not meet; tests fail on any.
void info(const std::string& line);
void warning(const std::string& line);
void error(const std::string& line);

int errorCount();
const std::string& lastError();

// Only warnings and errors are printed while quiet.
void setQuiet(bool quiet);

// Runs a piece of the game whose failure must not stop the rest: an exception becomes an error line
// that begins with where.
bool guarded(const char* where, const std::function<void()>& piece);

} // namespace engine::log
