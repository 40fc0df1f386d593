/*
 * Runs a burning area that a spell leaves behind. Cast takes it from the pool at the target's
 * place and remembers the caster and, if the target was one, the building. Then update counts time
 * and calls Burn at the interval of the caster's side until life runs out, and deactivated lets
 * the caster go.
 */
#include "game/army/hits/SkillMessage.h"

#include "engine/assets/Attributes.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

static constexpr float growthEachTime = 0.1f;

void SkillMessage::read(const pugi::xml_node& node)
{
    life = attribute::number(node, "life", life);
}

void SkillMessage::Cast(const std::string& prefab, BattleTarget& target, std::shared_ptr<Fighter> caster)
{
    auto& area = spawnPrefab(prefab, target.GetPos()).get<SkillMessage>("");
    // Its picture is drawn for the usual size.
    area.object().setScale(caster->strength.jinengFanwei / Fighter::Strength().jinengFanwei);
    // Read through the caster before he is moved into the area on the next line.
    area.muster = &caster->army.Muster();
    area.caster = std::move(caster);
    // The cast yields null for a target that is no building, and Burn takes that to mean a spell
    // on fighters.
    area.building = dynamic_cast<Building*>(&target);
    area.age = area.sinceBurn = area.growth = 0;
}

void SkillMessage::update(float SecTime)
{
    // Checked before the caster's army is used for anything.
    if (!muster)
        return PoolManager::Instance().Unspawn(object());
    if (caster->army.battle.isFrozen)
        return;
    age += SecTime;
    sinceBurn += SecTime;
    if (sinceBurn >= caster->army.side.burnSeconds) {
        sinceBurn = 0;
        // Grows before the burn, so even the first is stronger than the plain attack: with an
        // attack of 100 the burns do 110, 120, 130 and so on.
        growth += growthEachTime;
        Burn();
    }
    if (age >= life)
        PoolManager::Instance().Unspawn(object());
}

void SkillMessage::deactivated()
{
    caster = nullptr;
    muster = nullptr;
}

void SkillMessage::Burn()
{
    if (building && !building->IsAlive())
        return;
    const Army& foe = caster->army.Foe();
    const float attack = caster->strength.attack;
    const float grown = attack * (1 + growth);
    // Three cases follow from this. A spell on a fighter burns fighters and carts; one on the
    // headquarters burns those and the building; one on another building burns only that building
    // or, if it is a ResistBase, the fences in range.
    const bool isAtHeadquarters = building && building == foe.headquarters.get();
    if (!building || isAtHeadquarters) {
        // Their fall may change the army.
        const auto fighters = foe.fighters;
        BurnThoseHere(fighters, grown);
        BurnThoseHere(foe.carts, grown);
    }
    if (dynamic_cast<ResistBase*>(building.get()))
        BurnThoseHere(foe.fences, grown);
    // Fire eats into a headquarters, lightning doesn't. Its fall may end everything, and so comes last.
    else if (building)
        building->Blood(isAtHeadquarters && caster->army.side.isPlayer ? attack : grown, caster.get());
}

// Empty entries are skipped. The range is the caster's, measured from the middle of the area, and
// a target exactly on its edge is spared.
template <class Targets> void SkillMessage::BurnThoseHere(const Targets& targets, float damage)
{
    for (const auto& target : targets)
        if (target && distance(target->GetPos(), object().worldPosition()) < caster->strength.jinengFanwei)
            target->Blood(damage, caster.get());
}
