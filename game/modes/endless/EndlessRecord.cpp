#include "game/modes/endless/EndlessRecord.h"

#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/saving/StoredInt.h"

static StoredInt best{"MaxEndlessLevel"};
static StoredInt defeats{"EndlessDefeat", {.most = 1'000'000}};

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
    defeats = defeats + 1;
}

void EndlessRecord::SetFailedLevel()
{
    defeats = 0;
}

void EndlessRecord::IntoMaxLevel()
{
    defeats = 0;
    Settings::get().set("EndlessBasePrcent", 0.0f);
}
