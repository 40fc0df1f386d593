#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"
#include "game/army/BattleTarget.h"

class Fighter;

// A place where a mage's spell burns: it hurts the foes in it again and again, each time more, and the
// building at which it was cast.
class SkillMessage : public engine::Behaviour
{
public:
    static void Cast(const std::string& prefab, BattleTarget& target, std::shared_ptr<Fighter> caster);

    void read(const pugi::xml_node& node) override;
    void update(float SecTime) override;

private:
    void Burn();

    // Seconds that it lasts, and metres that it reaches.
    float life = 2;
    float radius = 1.3f;

    std::shared_ptr<Fighter> caster;
    // Nothing when it was cast at a fighter.
    engine::Handle<BattleTarget> building;
    float age = 0;
    float sinceBurn = 0;
    float growth = 0;
};
