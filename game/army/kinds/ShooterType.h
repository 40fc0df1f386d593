#pragma once

#include "game/army/kinds/FighterType.h"

// Fights with a bow: an archer or a shooter monster.
class ShooterType : public FighterType
{
public:
    using FighterType::FighterType;

    void Start() override;

protected:
    void Attack() override;
    void Strike(BattleTarget& target) override;

private:
    void TakeAim();

    // By the battle's clock: nobody shoots in step with the others.
    float aimsUntil = 0;
};
