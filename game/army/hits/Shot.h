#pragma once

#include <memory>

#include "engine/scene/Component.h"

class Fighter;

// Whatever flies and hurts: arrows, bolts, blades of air, bombs. Its object's tag says whom, see
// TriggerEnter. A shot is a copy from a pool and returns there when it has hit, has landed or has flown for
// too long. It stands still while the battle does.
class Shot : public engine::Behaviour
{
public:
    // Nobody is behind the bolt of a tower.
    void Launch(float attack, std::shared_ptr<Fighter> shooter);
    // Back to its pool.
    void End();

    float attack = 0;
    // Kept alive until the shot is over, even if it falls meanwhile.
    std::shared_ptr<Fighter> shooter;
    // Lies on the ground: from now on it only hurts a headquarters.
    bool isLanded = false;

    void update(float SecTime) final;

protected:
    virtual void Fly(float SecTime) = 0;

private:
    float age = 0;
};
