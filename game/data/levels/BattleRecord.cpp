/*
 * Passes the result of a battle on to the difficulty and then to the profile. The difficulty comes
 * first, while the profile still stands at the level that was fought.
 */
#include "game/data/levels/BattleRecord.h"

#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/levels/LevelMessage.h"

void BattleRecord::Count(bool isSucceed, int seconds)
{
    LevelIncreNumManager& difficulty = LevelIncreNumManager::Instance();
    difficulty.CountResult(isSucceed, seconds);
    const LevelAttackType type = LevelMessage::Instance().TypeOf(PlayerDate::GetCurLevel());
    if (isSucceed && type == LevelAttackType::LevelBoss)
        difficulty.SetMonterVictory();

    PlayerDate::EventValue_EndGame(seconds);
    if (!isSucceed) {
        PlayerDate::ChangeUIShowFailedCount();
        // The monsters are measured by the player's cards again.
        PlayerDate::SaveCheckMonsterLevelByFailedGameDate(true);
    }
    // This must stay behind CountResult and SetMonterVictory. Both read mPlayLevel, and after a
    // win they would take the next level for the one that was fought.
    PlayerDate::ChangePlayLevel(isSucceed);
    PlayerDate::ChangePlayGameCount(true);
}
