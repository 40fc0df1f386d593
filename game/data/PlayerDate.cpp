/*
 * Joins the parts of the player's profile: Connect fills the host's hooks with functions that
 * change it, and Init loads it in a fixed order.
 */
#include "game/data/PlayerDate.h"

#include "game/app/host/SDKManager.h"
#include "game/data/TutorialProgress.h"
#include "game/data/saving/SaveEntries.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"

void PlayerDate::Connect()
{
    SDKManager::PushCallBack = [] { isPushEnterGame = true; };
    SDKManager::PlayVideoSucceed = EventValue_VideoSucceed;
    SDKManager::VideoWatched = [](const std::string& adName) {
        // The level is read when the video has been watched, not when Connect runs.
        SDKManager::ServiceLevelEvent("VideoSucceed", adName + "_" + std::to_string(mPlayLevel));
        ChangeBattleValue(5);
    };
    SDKManager::BreakWatched = [] { ChangeBattleValue(2); };
}

void PlayerDate::Init()
{
    // The entries come first, because the tutorial is set up from mTutorialStep; StartRun follows
    // once everything is loaded.
    SaveEntries::Load();
    TutorialProgress::Init(mTutorialStep);
    ArmyLevels::Load();
    BoardCards::Load();
    CardLevels::Load();
    StartRun();
}
