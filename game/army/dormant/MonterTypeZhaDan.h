#pragma once

#include "game/army/kinds/ShooterType.h"

// A bomber of the enemy. He only stirs while his army attacks, and his end hurts his own side too.
class MonterTypeZhaDan : public ShooterType
{
public:
    using ShooterType::ShooterType;

    void Start() override;
    void PlayDead() override;
    bool StandsFirm() const override { return true; }

protected:
    void Prepare(float SecTime) override;
    void Sit() override;
    void Strike(BattleTarget& target) override;
};
