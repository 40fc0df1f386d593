// Plays the game by a script, from a file or from standard input: drive [--window] [SCRIPT].

#include <fstream>
#include <iostream>
#include <stdexcept>
#include <string_view>

#include "engine/Window.h"
#include "engine/core/Log.h"
#include "game/main/script/Drive.h"
#include "game/main/script/ScriptGame.h"
#include "game/main/script/ScriptLine.h"
#include "game/main/script/ScriptViewer.h"

namespace {

// Shows what happens, at the speed of a clock.
class WindowViewer : public ScriptViewer
{
public:
    // One tick of the script is one tick of the window.
    void tick() override { window.showTick(); }
    void setScreen(int, int) override { throw std::runtime_error("the window has the shape that it has"); }

private:
    engine::Window window{"Tinkermarch"};
};

} // namespace

// These words are handed to Drive and are also what main compares with, so that one program can
// take both parts: the player of the script and the game.
static constexpr const char* game = "--game";
static constexpr const char* gameInWindow = "--game-in-window";

template <class Viewer> static int runGame()
{
    engine::log::setQuiet(true);
    try {
        // Made inside the try, so that a window that can't be opened is also reported as an error
        // and ends with 1.
        Viewer viewer;
        ScriptGame(viewer).run();
    } catch (const std::exception& e) {
        std::cout << "error: " << e.what() << std::endl;
        return 1;
    }
    return 0;
}

static int play(std::istream& script, bool inWindow)
{
    // One Drive serves the whole script, so each line finds the game as the lines before left it.
    Drive drive(inWindow ? gameInWindow : game);
    std::string text;
    // Empty lines are counted too, though they print nothing, so the number in an error is that of
    // the line in the script. The first error ends the run.
    for (int number = 1; std::getline(script, text); ++number) {
        try {
            const ScriptLine line(text);
            if (!line.isEmpty())
                std::cout << drive.play(line) << std::endl;
        } catch (const std::exception& e) {
            std::cout << "error: line " << number << ": " << e.what() << std::endl;
            return 1;
        }
    }
    return 0;
}

int main(int count, char** arguments)
{
    const std::string_view first = count > 1 ? arguments[1] : "";
    // The game's own words are tested first; otherwise they would be taken for the name of a
    // script.
    if (first == game)
        return runGame<ScriptViewer>();
    if (first == gameInWindow)
        return runGame<WindowViewer>();

    const bool inWindow = first == "--window";
    // The flag counts as 1 and moves the file along: "drive a.txt" reads arguments[1], "drive
    // --window a.txt" reads arguments[2]. With "drive --window" alone, 2 > 2 is false and the
    // script comes from standard input.
    const char* file = count > 1 + inWindow ? arguments[1 + inWindow] : nullptr;
    if (!file)
        return play(std::cin, inWindow);
    std::ifstream script(file);
    if (!script) {
        std::cout << "error: " << file << " can't be read" << std::endl;
        return 1;
    }
    return play(script, inWindow);
}
