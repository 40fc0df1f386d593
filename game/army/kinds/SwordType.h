#pragma once

#include "game/army/kinds/FighterType.h"

// Fights with a blade: a warrior or a sword monster.
class SwordType : public FighterType
{
public:
    using FighterType::FighterType;

protected:
    float Reach(const BattleTarget& target) const override;
    void BeginAttack(BattleTarget& target) override;
    void Strike(BattleTarget& target) override;

private:
    // The swing knocks over whom it hits.
    bool isHeavy = false;
};
