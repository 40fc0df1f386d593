#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <vector>

class GameProcess;
struct ScriptLine;

// Plays the game by a script. Each start is a new process; what a device keeps between two runs (its date,
// its network, the folder with the stored entries) is kept here.
class Drive
{
public:
    // Called with that argument, this same program must run a ScriptGame.
    explicit Drive(std::string gameArgument);
    ~Drive();

    // Every line has one line as its answer. Throws on a line that makes no sense or can't be done.
    std::string play(const ScriptLine& line);

private:
    void prepare();
    void remember(const ScriptLine& line);
    // The game is handed over, to be quit or killed.
    std::unique_ptr<GameProcess> release();
    std::string gained(const ScriptLine& line);

    const std::string gameArgument;
    std::filesystem::path ownStore;
    // The latest line of each command that a device remembers.
    std::vector<std::pair<std::string, std::string>> device;
    // When a script last asked what was gained.
    double coins = 0;
    // Waits for its start, or runs.
    std::unique_ptr<GameProcess> game;
};
