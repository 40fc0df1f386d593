#include "game/army/hits/SkillMessage.h"

#include "engine/assets/Attributes.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/ModeLogicManager.h"

static constexpr float growthEachTime = 0.1f;

void SkillMessage::read(const pugi::xml_node& node)
{
    life = attribute::number(node, "life", life);
    radius = attribute::number(node, "radius", radius);
}

void SkillMessage::Cast(const std::string& prefab, BattleTarget& target, std::shared_ptr<Fighter> caster)
{
    auto& area = spawnPrefab(prefab, target.GetPos()).get<SkillMessage>("");
    area.caster = std::move(caster);
    area.building = dynamic_cast<Fighter*>(&target) ? nullptr : &target;
    area.age = area.sinceBurn = area.growth = 0;
}

void SkillMessage::update(float SecTime)
{
    if (!caster || !ModeLogicManager::Instance().isGaming())
        return;
    age += SecTime;
    sinceBurn += SecTime;
    if (sinceBurn >= caster->army.side.burnSeconds) {
        sinceBurn = 0;
        growth += growthEachTime;
        Burn();
    }
    if (age >= life) {
        caster = nullptr;
        PoolManager::Instance().Unspawn(object());
    }
}

void SkillMessage::Burn()
{
    const float damage = caster->strength.attack * (1 + growth);
    // The fall of a building may end everything.
    const auto burning = caster->army.Foe().fighters;
    for (const auto& foe : burning)
        if (distance(foe->GetPos(), object().worldPosition()) < radius)
            foe->Blood(damage, caster.get());
    if (building)
        building->Blood(damage, caster.get());
}
