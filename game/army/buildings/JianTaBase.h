#pragma once

#include "game/army/buildings/Building.h"

class Fighter;

// An arrow tower. Its bow shoots at the first foe that comes near; it can be hit only once it was
// raised, and from then on its bar stays.
class JianTaBase : public Building
{
public:
    JianTaBase(Army& army, engine::Object& object, float hp, float attack);

    void Run(float SecTime);
    // Raises it.
    void ShowUp();
    // Its bow stops in the middle of a shot, or goes on with it.
    void Freeze(bool isFrozen);

    bool IsAlive() const override { return isUp && Building::IsAlive(); }

private:
    void Dead() override;
    void Shoot();

    const float attack;
    engine::Handle<Fighter> foe;
    bool isUp = false;
};
