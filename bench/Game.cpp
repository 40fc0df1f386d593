/*
 * Starts the game, measures the way to the hub, the hub itself and the memory, and then hands the
 * running game to the board and battle rows. The bare values have to be taken before the start,
 * while the world is still empty. run and measureTick also serve the other benches.
 */
#include "game/main/Game.h"

#include "bench/Bench.h"
#include "bench/Rows.h"
#include "bench/Run.h"
#include "engine/Engine.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/main/GameMain.h"
#include "tools/UnseenScreen.h"
#include "tools/footprint.h"

static constexpr double mostMemory = 250;

void run(double seconds)
{
    // A part of a tick counts as a whole one: 0.01 seconds are 0.6 ticks, and one is run.
    for (int tick = 0; tick < seconds * 60; ++tick)
        step();
}

double measureTick(const std::function<void()>& before)
{
    const auto second = [&] {
        before();
        run(1);
    };
    return measure(second) / 60;
}

// The time until the hub stands, for somebody who watches: no picture comes earlier than a sixtieth of a
// second after the last one, and a late one makes up for the ticks that were missed.
static double openHub(const UnseenScreen& picture)
{
    constexpr double length = Clock::tick * 1000;
    double now =
        milliseconds([] { Game::Start({.assets = System::programFolder() + "assets/", .isTaught = true}); });
    double last = 0;
    const auto show = [&] {
        // After a gap of 40 ms, two ticks of a sixtieth are due. At least one is run, and at most
        // four, however late the picture is.
        const int ticks = std::clamp(int((now - last) / length), 1, 4);
        last = now;
        return milliseconds([&] {
            run(ticks / 60.0);
            picture.draw();
        });
    };
    // GameMain in the world is the sign that the hub stands. A quick picture still counts as a
    // whole sixtieth.
    while (World::get().root().componentsBelow<GameMain>().empty())
        now += std::max(show(), length);
    return now + show();
}

void benchGame()
{
    const double bareTick = measureTick();
    std::unique_ptr<UnseenScreen> picture;
    // Making the screen belongs to both sides of the first row, so its time is added to the game's
    // as well.
    const double bareStart = milliseconds([&] {
        picture = std::make_unique<UnseenScreen>();
        picture->drawNothing();
    });
    const double bareMemory = usedMegabytes();

    report("start to the hub; bare: an empty picture", "ms", bareStart + openHub(*picture), bareStart, 1000);
    compare(
        "a picture of the hub; bare: an empty one", longestPicture, [&] { picture->draw(); },
        [&] { picture->drawNothing(); });
    report("an idle tick of the hub; bare: an empty tick", "ms", measureTick(), bareTick, 0.05);
    report("memory in the hub; bare: with an empty picture", "MB", usedMegabytes(), bareMemory, mostMemory);
    benchBoard(*picture, bareTick);
    benchBattle(*picture);
    report("memory after all; bare: with an empty picture", "MB", usedMegabytes(), bareMemory, mostMemory);
}
