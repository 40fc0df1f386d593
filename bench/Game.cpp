#include "game/main/Game.h"

#include <chrono>
#include <fstream>

#include <unistd.h>

#include "bench/Bench.h"
#include "bench/Picture.h"
#include "bench/Rows.h"
#include "engine/Engine.h"
#include "engine/field/Agents.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/ArmyLevels.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/GameMain.h"

static constexpr double mostMemory = 250;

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

static void run(int seconds)
{
    for (int tick = 0; tick < seconds * 60; ++tick)
        step();
}

// On average: not every tick has the same to do.
static double measureTick(const std::function<void()>& before = [] {})
{
    const auto second = [&] {
        before();
        run(1);
    };
    return measure(second) / 60;
}

// The time until the hub stands, for somebody who watches: no tick is shorter than a sixtieth of a second.
static double openHub()
{
    double time = milliseconds([] { Game::Start({.assets = System::programFolder() + "assets/"}); });
    while (World::get().root().componentsBelow<GameMain>().empty())
        time += std::max(milliseconds([] { step(); }), Clock::tick * 1000);
    return time + milliseconds([] { step(); });
}

// Fifty on each side who never get fewer.
static void fill(ModeLogicBase& battle)
{
    using enum ArmyType;
    constexpr size_t most = 50;
    constexpr std::array kinds{eArmySword_1, eArmyShooter_2, eArmyMaster_3};
    while (battle.player.fighters.size() < most)
        battle.armyMaker.CreateArmy(kinds[battle.player.fighters.size() % kinds.size()]);
    while (battle.enemy.fighters.size() < most)
        battle.monterMaker.MoterCreateArmy(kinds[battle.enemy.fighters.size() % kinds.size()]);
}

static ModeLogicBase& beginBattle()
{
    ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
    ABUIManagerDepend::Instance().OpenUI<GUI_GamePanel>("GUI_GamePanel", true);
    ArmyLevels::itemMaxLevelAry = {3, 3, 3, 3};
    ModeLogicManager::Instance().StartGame(ModeType::nomalType);
    return *ModeLogicManager::Instance().mCurMode();
}

static void benchBattle(const BenchPicture& picture, double bareMemory)
{
    ModeLogicBase& battle = beginBattle();
    run(1);
    fill(battle);
    // They form up, then meet in the middle.
    run(8);
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
    run(6);
    const double tick = measureTick([&] { fill(battle); });
    const double bareTick = measure([] { Agents::get().step(float(Clock::tick)); });
    report("a tick of 100 who fight; bare: they only walk", "ms", tick, bareTick, 0.33);
    compare(
        "a picture of 100 who fight; bare: an empty one", BenchPicture::longest, [&] { picture.draw(); },
        [&] { picture.drawNothing(); });
    report("memory in the battle; bare: with an empty picture", "MB", usedMegabytes(), bareMemory,
           mostMemory);
}

void benchGame()
{
    const double bareTick = measureTick();
    std::unique_ptr<BenchPicture> picture;
    const double bareStart = milliseconds([&] {
        picture = std::make_unique<BenchPicture>();
        picture->drawNothing();
    });
    const double bareMemory = usedMegabytes();

    const double start = openHub() + milliseconds([&] { picture->draw(); });
    report("start to the hub; bare: an empty picture", "ms", bareStart + start, bareStart, 1000);
    compare(
        "a picture of the hub; bare: an empty one", BenchPicture::longest, [&] { picture->draw(); },
        [&] { picture->drawNothing(); });
    report("an idle tick of the hub; bare: an empty tick", "ms", measureTick(), bareTick, 0.05);
    report("memory in the hub; bare: with an empty picture", "MB", usedMegabytes(), bareMemory, mostMemory);
    benchBattle(*picture, bareMemory);
}
