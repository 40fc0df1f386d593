/*
 * Moves the player's global game state from battle to battle without fighting any. Prepare sets it
 * up, Count records a result, and the constructor repeats both, with wins of 100 seconds, until
 * the level asked for is reached.
 */
#include "tools/player/Career.h"

#include "game/Common.h"
#include "game/data/ArmyLevels.h"
#include "game/data/LevelIncreNumManager.h"
#include "game/data/PlayerDate.h"
#include "tools/expectedArmyLevel.h"

static constexpr int usualSeconds = 100;

Career::Career(int level)
{
    while (PlayerDate::mPlayLevel < level) {
        Prepare();
        Count(true, usualSeconds);
    }
}

void Career::Prepare()
{
    PlayerDate::mEventValueMaxLevel = PlayerDate::mPlayLevel;
    ArmyLevels::itemMaxLevelAry.fill(expectedArmyLevel(PlayerDate::mPlayLevel));
    LevelIncreNumManager::Instance().SetLevelPercent();
}

void Career::Count(bool isWon, int seconds)
{
    LevelIncreNumManager& difficulty = LevelIncreNumManager::Instance();
    if (LevelIncreNumManager::IsCounted())
        difficulty.LastGameTime = seconds;
    // Comes before ChangePlayLevel, so mPlayLevel is still the level just fought.
    difficulty.CountResult(isWon);
    if (!isWon)
        PlayerDate::SaveCheckMonsterLevelByFailedGameDate(true);
    PlayerDate::ChangePlayLevel(isWon);
    PlayerDate::ChangePlayGameCount(true);
}

void Career::Skip()
{
    PlayerDate::ChangeSkipPlayeLevel();
}
