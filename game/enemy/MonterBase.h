#pragma once

#include "game/army/Fighter.h"

// A fighter of the enemy.
class MonterBase : public Fighter
{
public:
    using Fighter::Fighter;

private:
    void OnHit(float num, Fighter* attacker) override;
    void OnRemoved() override;
};
