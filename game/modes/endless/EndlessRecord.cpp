#include "game/modes/endless/EndlessRecord.h"

#include "game/app/host/SDKManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/PlayerDate.h"

static StoredInt best{"MaxEndlessLevel"};
// The best counts the level after a beaten boss as reached.
static StoredInt cleared{"MostEndlessCleared"};
// What it was when the current decade began; -1 before the first one.
static StoredInt clearedBefore{"EndlessClearedBefore", {.least = -1}};
static StoredInt endedBattles{"EndlessDefeat", {.most = 1'000'000}};

void EndlessRecord::UpdateEndLessLevel()
{
    ++PlayerDate::mEndLessPlayLevel;
    PlayerDate::SavemEndLessPlayLevelData();
    PlayerDate::EndLessFirstDayPlayLevel30Game();
}

int EndlessRecord::MaxEndlessLevel()
{
    return best;
}

// Players from before it was kept have only their best.
static int mostCleared()
{
    return cleared > 0 ? cleared : best;
}

void EndlessRecord::BattleBegins(bool isNewDecade)
{
    if (isNewDecade || clearedBefore < 0)
        clearedBefore = mostCleared();
}

void EndlessRecord::LevelCleared(int level)
{
    cleared = std::max(mostCleared(), level);
}

bool EndlessRecord::IsNewBest(int level)
{
    return level > clearedBefore;
}

void EndlessRecord::SaveMaxEndlessLevelData()
{
    const int level = PlayerDate::mEndLessPlayLevel;
    if (level <= best)
        return;
    best = level;
    SDKManager::ServiceLevelEvent("Pattern_Level_", std::to_string(level));
    PlayerDate::EventValue_TotalMaxLevel();
}

void EndlessRecord::SetEndlessDefat()
{
    endedBattles = endedBattles + 1;
}

void EndlessRecord::SetFailedLevel()
{
    endedBattles = 0;
}

void EndlessRecord::IntoMaxLevel()
{
    endedBattles = 0;
    Settings::get().set("EndlessBasePrcent", 0.0f);
}
