#pragma once

#include <memory>
#include <string>

#include "engine/core/Handle.h"
#include "engine/scene/Component.h"

class BattleTarget;
class Building;
class Fighter;
struct Lease;

// A place where a mage's spell burns, again and again and each time more. Whom it was cast at decides who is
// hurt: everybody there, the pieces of a fence, one tower, or a headquarters with those around it.
class SkillMessage : public engine::Behaviour
{
public:
    static void Cast(const std::string& prefab, BattleTarget& target, std::shared_ptr<Fighter> caster);

    void read(const pugi::xml_node& node) override;
    void update(float SecTime) override;
    // However it returns to its pool, it lets go of its caster: nobody may outlive his battle.
    void deactivated() override;

private:
    void Burn();
    template <class Targets> void BurnThoseHere(const Targets& targets, float damage);

    // Seconds that it lasts.
    float life = 2;

    std::shared_ptr<Fighter> caster;
    engine::Handle<const Lease> muster;
    // Nothing when it was cast at a fighter.
    engine::Handle<Building> building;
    float age = 0;
    float sinceBurn = 0;
    float growth = 0;
};
