// Lets a restless player loose on the game for hours and watches whether it holds: no error in the log, no
// growth. Most useful in a build with SANITIZE.
// soak [--hours 1] [--seed 1]

#include <cstdio>
#include <deque>
#include <string>

#include "engine/Engine.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/main/Game.h"
#include "tools/expectedArmyLevel.h"
#include "tools/footprint.h"
#include "tools/soak/RestlessPlayer.h"

namespace {

constexpr int lastLevel = 40;
constexpr double secondsPerReport = 600;

class Soak
{
public:
    explicit Soak(uint64_t seed) : player(seed, [this] { Step(); })
    {
        Random::game().seed(seed);
        Random::decoration().seed(seed);
        chance.seed(seed + 1);
    }

    void Run(double seconds)
    {
        std::puts("Minutes  Battles  Won  Objects  MB");
        double nextReport = secondsPerReport;
        while (Clock::get().real() < seconds && log::errorCount() == 0) {
            if (!ModeLogicManager::Instance().isGaming() && chance.range(0, 20) == 0)
                ChangeLevel();
            Remember(player.Act());
            for (int ticks = chance.range(1, 90); ticks > 0; --ticks)
                Step();
            if (Clock::get().real() >= nextReport) {
                Report();
                nextReport += secondsPerReport;
            }
        }
        if (log::errorCount() > 0)
            for (const std::string& act : lastActs)
                std::puts(act.c_str());
    }

private:
    void Step()
    {
        const ModeLogicBase* const before = ModeLogicManager::Instance().mCurMode();
        step();
        const ModeLogicBase* const now = ModeLogicManager::Instance().mCurMode();
        if (now && now != before)
            ++battles;
        const bool won = now && !now->IsEnd && now->isWon;
        wins += won && !wasWon;
        wasWon = won;
    }

    // He would need weeks to see all levels.
    void ChangeLevel()
    {
        PlayerDate::mPlayLevel = chance.range(1, lastLevel + 1);
        const int cards = expectedArmyLevel(PlayerDate::mPlayLevel) + chance.range(0, 12);
        ArmyLevels::itemMaxLevelAry.fill(cards);
        Remember("level " + std::to_string(PlayerDate::mPlayLevel) + ", cards " + std::to_string(cards));
    }

    void Remember(std::string act)
    {
        lastActs.push_back(std::to_string(Clock::get().real()) + "  " + std::move(act));
        if (lastActs.size() > 30)
            lastActs.pop_front();
    }

    void Report() const
    {
        std::printf("%7.0f  %7d  %3d  %7zu  %.0f\n", Clock::get().real() / 60, battles, wins, countObjects(),
                    usedMegabytes());
        std::fflush(stdout);
    }

    RestlessPlayer player;
    Random chance;
    std::deque<std::string> lastActs;
    int battles = 0;
    int wins = 0;
    bool wasWon = false;
};

} // namespace

int main(int count, char** arguments)
{
    double hours = 1;
    unsigned long seed = 1;
    for (int i = 1; i < count; i += 2) {
        const std::string name = arguments[i];
        const char* const value = i + 1 < count ? arguments[i + 1] : "";
        if (!(name == "--hours" && std::sscanf(value, "%lf", &hours) == 1) &&
            !(name == "--seed" && std::sscanf(value, "%lu", &seed) == 1)) {
            std::fputs("soak [--hours 1] [--seed 1]\n", stderr);
            return 1;
        }
    }
    log::setQuiet(true);
    Game::Start({.assets = System::programFolder() + "assets/", .isTaught = true});
    // Days pass as fast as everything else.
    const int64_t now = Clock::get().deviceMilliseconds();
    Clock::get().script(now, Clock::get().zoneMinutes(now));
    Soak(seed).Run(hours * 3600);
    return log::errorCount() > 0;
}
