#pragma once

#include "game/army/Fighter.h"

// A fighter of the enemy.
class MonterBase : public Fighter
{
public:
    using Fighter::Fighter;

    // Leaders and elites are stronger than others of their kind, and so is everybody late in a battle.
    void SetMessage(const Strength& given) override;
    // It comes out of the ground once more, right before the player's headquarters. Nobody does that yet.
    void TuXi();

private:
    void OnHit(float num, Fighter* attacker) override;
    void OnRemoved() override;
};
