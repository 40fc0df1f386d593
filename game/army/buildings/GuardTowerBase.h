#pragma once

#include "game/army/buildings/Building.h"

// A headquarters. It earns gold for its army, and the battle answers its fall.
class GuardTowerBase : public Building
{
public:
    GuardTowerBase(Army& army, engine::Object& object, float hp, int mGoldNum);

    void Run(float SecTime);

    void Blood(float num, Fighter* attacker) override;
    // Nothing hurts it for that long.
    void Shield(float seconds);
    // Stands there again as if nothing had happened.
    void Restore();
    // It goes up in flames, and then it is gone.
    void Explode();
    void Collapse();
    // Where its numbers start: gold and damage.
    engine::vec3 mHpShowPoint() const;

protected:
    float Harm(float num) const override;
    void ShowHit(float num) override;
    void Dead() override;

private:
    // What it earns each time.
    const int mGoldNum;
    float sinceIncome = 0;
    float shieldLeft = 0;
    // Somebody cried out at the first hit.
    bool hasWarned = false;
};
