#include "game/main/Game.h"

#include <chrono>
#include <fstream>

#include <epoxy/gl.h>
#include <unistd.h>

#include "bench/Bench.h"
#include "bench/Rows.h"
#include "engine/Engine.h"
#include "engine/platform/System.h"
#include "engine/render/Device.h"
#include "engine/render/Picture.h"
#include "engine/render/Quality.h"
#include "engine/render/Target.h"
#include "game/Common.h"
#include "game/main/GameMain.h"

static double usedMegabytes()
{
    long total = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> total >> resident;
    return double(resident) * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

static double milliseconds(const std::function<void()>& run)
{
    const auto before = std::chrono::steady_clock::now();
    run();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - before).count();
}

// The time until the hub stands, for somebody who watches: no tick is shorter than a sixtieth of a second.
static double openHub()
{
    double time = milliseconds([] { Game::Start({.assets = System::programFolder() + "assets/"}); });
    while (World::get().root().componentsBelow<GameMain>().empty())
        time += std::max(milliseconds([] { step(); }), Clock::tick * 1000);
    return time + milliseconds([] { step(); });
}

void benchGame()
{
    constexpr double slowestPicture = 1000 / 35.0;
    const glm::ivec2 size(540, 960);
    std::unique_ptr<Target> target;
    const auto drawNothing = [&] {
        glBindFramebuffer(GL_FRAMEBUFFER, target->framebuffer());
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        glFinish();
    };
    const auto draw = [&] {
        picture::draw({target->framebuffer(), {0, 0}, size}, size);
        glFinish();
    };

    const double bareTick = measure([] { step(); });
    const double bareStart = milliseconds([&] {
        if (Device::get().isSoftware())
            Quality::beginCoarse();
        target = std::make_unique<Target>(size);
        drawNothing();
    });
    const double bareMemory = usedMegabytes();

    const double start = openHub() + milliseconds(draw);
    report("start to the hub; bare: an empty picture", "ms", bareStart + start, bareStart, 1000);
    compare("a picture of the hub; bare: an empty one", slowestPicture, draw, drawNothing);
    report("an idle tick of the hub; bare: an empty tick", "ms", measure([] { step(); }), bareTick, 0.05);
    report("memory in the hub; bare: with an empty picture", "MB", usedMegabytes(), bareMemory, 250);
}
