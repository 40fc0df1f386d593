/*
 * Fills the lists of troops, monsters, bosses and endless-mode entries from their config tables;
 * the getters look up by position with at(), so they throw until Init has run.
 */
#include "game/data/troops/ArmyManager.h"

#include "game/data/ConfigTable.h"

void ArmyManager::Init()
{
    armies = ConfigTable<ArmyInfo>("ArmyInfoConfig", "armyList");
    monsters = ConfigTable<ArmyInfo>("MonsterInfoConfig", "armyList");
    bosses = ConfigTable<BossInfo>("BossInfoConfig", "BossCountList");
    buffDateList = ConfigTable<BuffDate>("BossInfoConfig", "buffDateList");
    EventDateList = ConfigTable<EventDate>("BossInfoConfig", "EventDateList");
}
