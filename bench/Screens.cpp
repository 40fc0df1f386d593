#include <filesystem>
#include <fstream>
#include <sstream>

#include "bench/Bench.h"
#include "bench/Rows.h"
#include "engine/Engine.h"
#include "engine/platform/Input.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/main/GameMain.h"
#include "game/main/script/Drive.h"
#include "game/main/script/ScriptGame.h"
#include "game/main/script/ScriptLine.h"
#include "game/main/script/ScriptViewer.h"
#include "tools/UnseenScreen.h"

namespace {

// Draws as a window would. In place of a file, a picture gives three times: its own, that of an empty one,
// and the longest on the way to it. What is seen for the first time has to be read, built or written first,
// and nobody may notice.
class Stopwatch : public ScriptViewer
{
public:
    void tick() override
    {
        quietTicks = Input::get().isDown() ? 0 : quietTicks + 1;
        const bool isDrawn = quietTicks < closelyWatchedTicks || quietTicks % ticksPerGlance == 0;
        const double time = milliseconds([&] {
            step();
            if (isDrawn)
                screen.draw();
        });
        // The loader is there to take its time, and has a row of its own.
        if (isLoaded)
            longest = std::max(longest, time);
        else
            isLoaded = !World::get().root().componentsBelow<GameMain>().empty();
    }

    std::string picture(const std::string&) override
    {
        std::ostringstream times;
        times << measure([&] { screen.draw(); }) << ' ' << measure([&] { screen.drawNothing(); }) << ' '
              << std::exchange(longest, 0);
        return times.str();
    }

private:
    // The script waits for minutes. Only after a start or a touch is every tick drawn.
    static constexpr int closelyWatchedTicks = 150;
    static constexpr int ticksPerGlance = 20;

    const UnseenScreen screen{};
    int quietTicks = 0;
    bool isLoaded = false;
    double longest = 0;
};

} // namespace

void runWatchedGame()
{
    Stopwatch stopwatch;
    ScriptGame(stopwatch).run();
}

void benchScreens()
{
    Drive drive(watchedGame);
    // It has far more letters to draw for the first time.
    drive.play(ScriptLine("language zh"));

    std::ifstream script(System::programFolder() + "../docs/screens.txt");
    if (!script)
        throw std::runtime_error("docs/screens.txt can't be read");
    for (std::string text; std::getline(script, text);) {
        const ScriptLine line(text);
        if (line.isEmpty())
            continue;
        std::istringstream answer(drive.play(line));
        if (line.command != "picture")
            continue;

        double usual = 0, bare = 0, longest = 0;
        answer >> usual >> bare >> longest;
        const std::string name = std::filesystem::path(line.words[0]).stem();
        report(name + "; bare: an empty picture", "ms", usual, bare, longestPicture);
        report("    the longest on the way; bare: the usual one", "ms", longest, usual, 1000 / 30.0);
    }
}
