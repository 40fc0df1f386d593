#pragma once

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

class Army;
class Fighter;

// Whatever can be attacked: a fighter, a fence, an arrow tower, a headquarters.
class BattleTarget : public engine::Tracked
{
public:
    explicit BattleTarget(Army& army) : army(army) {}
    virtual ~BattleTarget() = default;

    virtual engine::vec3 GetPos() const = 0;
    float DistanceTo(const BattleTarget& other) const { return distance(GetPos(), other.GetPos()); }
    // Stands on the battlefield and can be hit.
    virtual bool IsAlive() const { return Hp > 0; }
    // One hit. Nobody is behind the bolt of a tower.
    virtual void Blood(float num, Fighter* attacker) = 0;

    // The side that it belongs to.
    Army& army;
    float Hp = 0;
    float MaxHp = 0;

    // Large ones can be struck from that much farther away.
    float girth = 0;

    // How many foes are after it; Aim counts them.
    int pursuers = 0;
};
