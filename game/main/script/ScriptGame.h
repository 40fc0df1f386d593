#pragma once

#include <map>
#include <optional>
#include <string>

#include "game/main/Game.h"
#include "game/main/script/ScriptEar.h"
#include "game/main/script/ScriptHand.h"
#include "game/main/script/TapTrial.h"

class ScriptViewer;
struct ScriptLine;

// The game's side of a script: does what a line says and answers it.
class ScriptGame
{
public:
    explicit ScriptGame(ScriptViewer& viewer);

    // Answers lines from standard input until the game ends.
    void run();

private:
    enum class Stage
    {
        Waiting,
        Running,
        Over,
    };
    struct Command
    {
        std::string (ScriptGame::*answer)(const ScriptLine&);
        // When it can be said; at any time if empty.
        std::optional<Stage> stage;
    };
    Stage stage() const;
    const Command& command(const std::string& name) const;
    std::string answer(const std::string& text);

    // --- before the start
    std::string seed(const ScriptLine& line);
    std::string language(const ScriptLine& line);
    std::string store(const ScriptLine& line);
    std::string set(const ScriptLine& line);
    std::string taught(const ScriptLine& line);
    std::string start(const ScriptLine& line);

    // --- the device
    std::string date(const ScriptLine& line);
    std::string network(const ScriptLine& line);
    std::string screen(const ScriptLine& line);
    std::string video(const ScriptLine& line);
    std::string host(const ScriptLine& line);
    // For Drive, which keeps the device's date and knows when the game is over.
    std::string clock(const ScriptLine& line);
    std::string stageName(const ScriptLine& line);

    // --- time and touches
    std::string wait(const ScriptLine& line);
    std::string until(const ScriptLine& line);
    std::string away(const ScriptLine& line);
    std::string tap(const ScriptLine& line);
    std::string press(const ScriptLine& line);
    std::string release(const ScriptLine& line);
    std::string drag(const ScriptLine& line);
    std::string obey(const ScriptLine& line);
    std::string back(const ScriptLine& line);
    std::string type(const ScriptLine& line);
    std::string open(const ScriptLine& line);
    std::string reward(const ScriptLine& line);
    std::string quit(const ScriptLine& line);

    // --- looks
    std::string text(const ScriptLine& line);
    std::string shown(const ScriptLine& line);
    std::string get(const ScriptLine& line);
    std::string sent(const ScriptLine& line);
    std::string state(const ScriptLine& line);
    std::string picture(const ScriptLine& line);
    std::string heard(const ScriptLine& line);
    std::string answers(const ScriptLine& line);

    void step();

    Game::Options options;
    // What the store holds before the start.
    std::map<std::string, std::string> entries;
    bool isStarted = false;
    ScriptViewer& viewer;
    ScriptHand hand;
    ScriptEar ear;
    TapTrial trial{ear};
};
