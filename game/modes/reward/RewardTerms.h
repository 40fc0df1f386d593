#pragma once

#include "game/modes/normal/NormalTerms.h"

// Everybody is as strong as on the player's level, but larger and much faster. Nothing is earned or paid.
class RewardTerms : public NormalTerms
{
public:
    explicit RewardTerms(const ModeLogicBase& battle) : NormalTerms(battle, nullptr) {}

    Newcomer Recruit(ArmyType type) const override;
    Newcomer Monster(ArmyType type) const override;
    engine::vec3 MonstersEntry() const override;
    // In one of the lanes, by chance.
    static engine::vec3 EntryAt(int InstansPosZ);
    int Price(ArmyType) const override { return 0; }
    bool TrainsRecruits() const override { return false; }
    int Income() const override { return 0; }
};
