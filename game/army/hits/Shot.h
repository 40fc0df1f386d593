#pragma once

#include <memory>
#include <string>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"
#include "engine/scene/Component.h"

class Army;
class Battle;
class Fighter;
struct Lease;

// Whatever flies and hurts: arrows, bolts, blades of air, bombs. Its object's tag says whom, see
// TriggerEnter. A shot is a copy from a pool and returns there when it has hit, has lain on the ground for a
// moment or has flown for too long. It stands still while the battle does.
class Shot : public engine::Behaviour
{
public:
    // Lets one fly from a place to another.
    static void Fire(const std::string& prefab, engine::vec3 from, engine::vec3 to, float attack,
                     std::shared_ptr<Fighter> shooter);
    // Nobody is behind the bolt of a tower or a cart.
    static void Fire(const std::string& prefab, engine::vec3 from, engine::vec3 to, float attack,
                     const Army& army);
    // Back to its pool.
    void End();

    float Attack() const { return attack; }
    // Kept alive until the shot is over, even if he falls meanwhile.
    const std::shared_ptr<Fighter>& Shooter() const { return shooter; }
    // It lies on the ground.
    bool IsEnd() const { return isLanded; }

    void read(const pugi::xml_node& node) override;
    void update(float SecTime) final;
    // The end of a battle takes all shots back at once.
    void deactivated() override { shooter = nullptr; }

protected:
    virtual void Launch(engine::vec3 from, engine::vec3 to) = 0;
    virtual void Fly(float SecTime) = 0;
    // It touches the ground.
    virtual void Land() {}

private:
    void Leave(engine::vec3 from, engine::vec3 to, float attack, const Army& army);

    float attack = 0;
    std::shared_ptr<Fighter> shooter;
    bool isLanded = false;
    engine::Handle<const Battle> battle;
    engine::Handle<const Lease> muster;
    float life = 3;
    float age = 0;
};
