#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class GameProcess;
struct ScriptLine;

// Plays the game by a script. Each start is a new process; what a device keeps between two runs (its date,
// its language, the stored entries) is kept here.
class Drive
{
public:
    explicit Drive(bool inWindow);
    ~Drive();

    // Every line has one line as its answer. Throws on a line that makes no sense or can't be done.
    std::string play(const ScriptLine& line);

private:
    bool isForDevice(const ScriptLine& line) const;
    std::string start();
    void end(bool orderly);

    bool inWindow;
    std::unique_ptr<GameProcess> game;

    // Lines that prepare every start, the latest of each command.
    std::vector<std::pair<std::string, std::string>> device;
    // Entries to store before the next start.
    std::vector<std::string> entries;
    std::filesystem::path ownStore;
};
