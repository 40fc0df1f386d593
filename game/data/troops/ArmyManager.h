#pragma once

#include <vector>

#include "game/app/core/Single.h"
#include "game/data/dormant/EventDate.h"
#include "game/data/endless/BuffDate.h"
#include "game/data/troops/ArmyInfo.h"
#include "game/data/troops/BossInfo.h"

// The tables of troops, monsters and bosses, and what the endless mode has in store.
class ArmyManager : public Single<ArmyManager>
{
public:
    void Init();

    ArmyInfo& GetArmyInfo(int id) { return armies.at(id); }
    const ArmyInfo& GetMonterArmyInfo(int id) const { return monsters.at(id); }
    const BossInfo& GetBossInfo(int id) const { return bosses.at(id); }

    std::vector<BuffDate> buffDateList;
    std::vector<EventDate> EventDateList;

private:
    std::vector<ArmyInfo> armies;
    std::vector<ArmyInfo> monsters;
    std::vector<BossInfo> bosses;
};
