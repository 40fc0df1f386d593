/*
 * Furnishes an army with headquarters, fences, towers and fields, each a scene object wrapped in a
 * game object that the army owns. Headquarters, fences and home fields come from SceneModeManager,
 * which reuses its objects between battles, while towers and road fields are spawned. The scenery
 * must therefore be chosen before these are called, as Current() decides which pieces are shown.
 */
#include "game/battle/field/Battlefield.h"

#include "engine/render/scenery/Scenery.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/BattleTerms.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/JianTaLevel.h"

namespace {

constexpr float headquartersHeard = 0.3f;

constexpr vec3 portalPlace{0, 0, 72};
constexpr vec3 linePlace{0, 0, 63.5f};

constexpr int roadFields = 14;
constexpr vec3 firstRoadField{-1.5f, -0.1f, 35};
constexpr float roadStep = 5;

} // namespace

void Battlefield::CreateEnemyCrystal(Army& army, const BattleTerms& terms)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    Object& object =
        scene.Show(army.side.isPlayer ? scene.Current().playerTower : scene.Current().enemyTower);
    army.headquarters =
        std::make_unique<GuardTowerBase>(army, object, terms.HeadquartersHp(), terms.Income());
    if (!army.side.isPlayer)
        return;
    // Runs later on the battle's clock with a reference to the army, so the army and its
    // headquarters must still exist 0.3 seconds on.
    army.battle.clock.After(headquartersHeard, [&army] {
        const bool isOfWood = SceneModeManager::Instance().IsOfWood();
        GameAudio::PlayAudio(isOfWood ? "soure_wofangwuzi" : "soure_shuijingchuxian",
                             army.headquarters->GetPos(), 1);
    });
}

void Battlefield::CreateEnemyFence(Army& army, const BattleTerms& terms)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    Object& fences =
        scene.Show(army.side.isPlayer ? scene.Current().playerFences : scene.Current().enemyFences);
    fences.setWorldPosition(army.side.fences);
    // The old fences go before new ones are made on the same child objects. Towers and fields, by
    // contrast, are added to what the army already has.
    army.fences.clear();
    for (size_t i = 0; i < fences.childCount(); ++i)
        army.fences.push_back(std::make_unique<ResistBase>(army, fences.child(i), terms.FenceHp()));
}

void Battlefield::BuildTowers(Army& army)
{
    const Side& side = army.side;
    // The player's towers follow the level in his profile, the enemy's a level computed for
    // monsters. All towers of one side share it.
    const JianTaLevel level = side.isPlayer ? JianTaLevel::Play(float(PlayerDate::playjianTaLevel))
                                            : JianTaLevel::Monter(JianTaLevel::MonterLevel());
    for (const vec3 place : side.towers) {
        Object& tower = spawnPrefab(side.isPlayer ? "eff_jianta_army" : "eff_jianta_monster", place);
        army.towers.push_back(std::make_unique<JianTaBase>(army, tower, level.hp, level.attack));
    }
}

void Battlefield::BuildFields(Army& army)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    const Side& side = army.side;
    if (side.isPlayer)
        scene.Show(scene.Current().ground).get<Scenery>("").use = SceneryUse::Mining;
    for (size_t i = 0; i < side.fields.size(); ++i) {
        // Both armies use the same prefab, and Show returns the same object for the same name and
        // index. The player's fields start at 0 and the enemy's at 2, so they stay apart as long
        // as the player has no more than two.
        Object& field = scene.Show(scene.Current().oilfield, int(i) + (side.isPlayer ? 0 : 2));
        field.setWorldPosition(side.fields[i]);
        army.fields.push_back(std::make_unique<FieldBase>(field));
    }
}

void Battlefield::OnlineMineStart(Army& player, Army& enemy)
{
    for (int i = 0; i < roadFields; ++i) {
        // Even numbers stand on one side and odd ones mirrored on the other, a pair for each step
        // of 5. Number 5 lands at x 1.5 and z 35 + 5 * 2 = 45; the last pair is at z 65.
        const vec3 place = firstRoadField * vec3(i % 2 ? -1 : 1, 1, 1) + vec3(0, 0, roadStep * float(i / 2));
        // A field exactly on the middle goes to the player.
        Army& owner = place.z > Side::middle ? enemy : player;
        owner.fields.push_back(std::make_unique<FieldBase>(spawnPrefab("scene1_oilfield", place)));
    }
}

void Battlefield::ShowPortal(const char* portal, bool withLine)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    scene.Show(portal).setWorldPosition(portalPlace);
    if (withLine)
        scene.Show("eff_xiantiao").setWorldPosition(linePlace);
}
