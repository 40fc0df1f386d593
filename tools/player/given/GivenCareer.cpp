/*
 * Brings the player to a level by counting wins instead of playing, with his armies set to the
 * expected level each time. Begin relies on Win to raise mPlayLevel, or its loop would not end.
 */
#include "tools/player/given/GivenCareer.h"

#include "game/Common.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/BattleRecord.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tools/expectedArmyLevel.h"

static constexpr int usualSeconds = 100;
// On it he sees the dice for the first time.
static constexpr int levelOfDice = 2;

void GivenCareer::Begin(int level)
{
    while (PlayerDate::mPlayLevel < level) {
        Prepare();
        Win();
    }
}

void GivenCareer::Prepare()
{
    PlayerDate::mEventValueMaxLevel = PlayerDate::mPlayLevel;
    // Only the unlocked kinds, which come first in the array. The others keep their level.
    std::fill_n(ArmyLevels::itemMaxLevelAry.begin(), ArmyLevels::UnlockedKinds(),
                expectedArmyLevel(PlayerDate::mPlayLevel));
    LevelIncreNumManager::Instance().SetLevelPercent();
    // Only beginners get a number that suits them.
    if (PlayerDate::mPlayLevel > levelOfDice)
        Settings::get().set("DiceTutorial", 1);
}

void GivenCareer::Win()
{
    BattleRecord::Count(true, usualSeconds);
}
