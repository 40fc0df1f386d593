#pragma once

#include "game/battle/BattleTerms.h"
#include "game/modes/endless/EndlessLevel.h"

// The player's cards count for nothing here: troops are as strong as the run has made them, and monsters are
// a share of such troops.
class EndlessTerms : public BattleTerms
{
public:
    // The level of a recruit, with what buffs and events add.
    int PlayendlessLevel(ArmyType type) const;

    Newcomer Recruit(ArmyType type) const override;
    Newcomer SuperSoldier(ArmyType type, Entrance arrival) const override;
    Newcomer Bomber() const override;
    int Price(ArmyType type) const override;
    int kuangBingNum() const override;
    int FreeMiners() const override;

    Newcomer Monster(ArmyType type) const override;
    Newcomer Leader(ArmyType type) const override { return Monster(type); }
    Newcomer Boss(ArmyType type) const override;
    engine::vec3 MonstersEntry() const override;
    bool HasBoss() const override;

    float HeadquartersHp() const override;
    float FenceHp() const override;
    int Income() const override;

    // The level of recruits before buffs and events.
    int wujinLv = 1;
    EndlessLevel::Skins skinList{1, 1, 1};
};
