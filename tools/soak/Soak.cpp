/*
 * Drives the game with a random player and checks after each act that it still holds. Run repeats
 * a cycle: perhaps interfere, let the player act, watch, now and then draw, then let some ticks
 * pass. Step is the shared way to advance the game, for Run and for the player's own acts, so
 * battles and wins are counted in one place. The checks report through the error log, and its
 * count is what ends the loop.
 */
#include "tools/soak/Soak.h"

#include <cstdio>

#include "engine/Engine.h"
#include "game/Common.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/PoolManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/ui/dialogs/HubWindows.h"
#include "tools/expectedArmyLevel.h"
#include "tools/footprint.h"
#include "tools/soak/hiddenWindows.h"

namespace {

constexpr int lastLevel = 60;
constexpr int endlessLevel = 2001;
// Whoever taps at random comes home far sooner, unless he is stuck.
constexpr double longestAway = 3600;
constexpr double secondsPerReport = 3600;
// By then he has opened every panel.
constexpr double settlesWithin = 3.5 * 3600;
constexpr double mostGrowth = 1.15;
constexpr int actsPerPicture = 100;

// Pools keep the most that any battle has needed of each kind and look, and so fill up for a long time.
size_t countPooled(const Object& top = World::get().root())
{
    // A copy is counted with all below it and not searched further, so a copy inside another is
    // not counted twice.
    if (PoolManager::IsCopy(top))
        return countObjects(top);
    size_t count = 0;
    for (size_t i = 0; i < top.childCount(); ++i)
        count += countPooled(top.child(i));
    return count;
}

} // namespace

Soak::Soak(uint64_t seed) : player(seed, [this] { Step(); })
{
    Random::game().seed(seed);
    Random::decoration().seed(seed);
    // Another seed than the player's, or both generators would draw the same row of numbers and
    // his acts would go in step with the luck.
    chance.seed(seed + 1);
}

void Soak::Run(double seconds)
{
    double nextReport = secondsPerReport;
    // The limit is a reading of the clock, not a time counted from this call.
    while (Clock::get().real() < seconds && log::errorCount() == 0) {
        Interfere();
        Remember(player.Act());
        Watch();
        if (chance.range(0, actsPerPicture) == 0)
            screen.draw();
        for (int ticks = chance.range(1, 90); ticks > 0; --ticks)
            Step();
        if (Clock::get().real() >= nextReport) {
            Report();
            WatchGrowth();
            nextReport += secondsPerReport;
        }
    }
    if (log::errorCount() > 0)
        for (const std::string& act : lastActs)
            std::puts(act.c_str());
}

void Soak::Step()
{
    const ModeLogicBase* const before = ModeLogicManager::Instance().mCurMode();
    step();
    const ModeLogicBase* const now = ModeLogicManager::Instance().mCurMode();
    // A mode that was not current before the tick means that a battle has begun. Its type is the
    // index, so it must stay below the size of battles.
    if (now && now != before)
        ++battles[size_t(ModeLogicManager::Instance().CurModeType())];
    const bool won = now && !now->IsEnd && now->isWon;
    // Adds 1 only when won turns from false to true, however many ticks the victory lasts.
    wins += won && !wasWon;
    wasWon = won;
}

static bool IsAtHome()
{
    const GUI_CompoundPanel* const hub = GUI_CompoundPanel::Get();
    return hub && hub->IsOpen() && hub->IsCanOnClick() && !HubWindows::Instance().IsAnyOpen();
}

void Soak::Watch()
{
    if (IsAtHome())
        lastAtHome = Clock::get().real();
    // lastAtHome starts at 0, so the time before he first reaches the hub counts too.
    if (Clock::get().real() - lastAtHome > longestAway)
        log::error("He finds no way back to the hub");
    if (!CoinUnit::IsAllNumInStr(PlayerDate::mCoinCount))
        log::error("His purse holds " + PlayerDate::mCoinCount);
}

void Soak::WatchGrowth()
{
    const double objects = double(countObjects() - countPooled());
    // Until then each report moves the mark. With reports at hours 1 to 4, the third sets it and
    // the fourth is the first to be compared: from 1000 objects, more than 1150 is an error. A
    // shorter run never compares.
    if (Clock::get().real() < settlesWithin)
        settledObjects = objects;
    else if (objects > settledObjects * mostGrowth)
        log::error("The objects outside the pools keep growing");
}

// By himself he would hardly fight a battle to its end, and would need weeks to see all levels.
void Soak::Interfere()
{
    ModeLogicManager& manager = ModeLogicManager::Instance();
    if (chance.range(0, 20) != 0)
        return;
    if (IsAtHome() && !TutorialProgress::isFirstBattle())
        return chance.range(0, 3) == 0 ? Remember(openHiddenWindow(chance)) : ChangeLevel();
    // isGaming is asked first, so the current mode is used only while a game is on.
    if (!manager.isGaming() || !manager.mCurMode()->IsFighting())
        return;
    Remember("luck");
    ModeLogicBase& battle = *manager.mCurMode();
    if (manager.CurModeType() == ModeType::rewardType)
        return;
    // One time in four he loses, but never in the first battle. Otherwise he wins, or skips a
    // level if an endless run is on.
    if (chance.range(0, 4) == 0 && !TutorialProgress::isFirstBattle())
        battle.Lose(battle.player);
    else if (ModeLogic_endless* const run = ModeLogic_endless::Current())
        run->SkipLevel();
    else
        battle.Lose(battle.enemy);
}

void Soak::ChangeLevel()
{
    if (ModeChoice::CurModeType == ModeType::endlessType)
        return;
    // No control leads to the range.
    ModeChoice::CurModeType = chance.range(0, 6) == 0 ? ModeType::rewardType : ModeType::nomalType;
    // One time in four the level past which the endless mode is tried, else 2 to 60, since range
    // leaves out its upper end.
    PlayerDate::mPlayLevel = chance.range(0, 3) == 0 ? endlessLevel : chance.range(2, lastLevel + 1);
    // Up to 11 above what the level expects, so battles differ in how hard they are; min keeps the
    // cards within the highest level there is.
    const int cards =
        std::min(expectedArmyLevel(PlayerDate::mPlayLevel) + chance.range(0, 12), ArmyLevels::highest);
    ArmyLevels::itemMaxLevelAry.fill(cards);
    if (chance.range(0, 4) == 0)
        PlayerDate::mCoinCount = "0";
    Remember("level " + std::to_string(PlayerDate::mPlayLevel) + ", cards " + std::to_string(cards));
}

void Soak::Remember(std::string act)
{
    // Stamped with the clock; beyond 30 acts the oldest goes, so a long run keeps just what led up
    // to an error.
    lastActs.push_back(std::to_string(Clock::get().real()) + "  " + std::move(act));
    if (lastActs.size() > 30)
        lastActs.pop_front();
}

void Soak::Report() const
{
    std::printf("%7.0f  %7d  %6d  %7d  %3d  %7zu  %6zu  %.0f\n", Clock::get().real() / 3600, battles[0],
                battles[1], battles[2], wins, countObjects() - countPooled(), countPooled(), usedMegabytes());
    // Flushed so that each line shows at once, even when the output goes to a file or a pipe.
    std::fflush(stdout);
}
