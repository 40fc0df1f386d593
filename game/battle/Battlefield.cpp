/*
 * Puts an army's buildings onto the current scene and ties each object to the logic that runs it.
 * Build takes places from the army's side and objects from the scene's set, and stores the results
 * in the army. ShowPortal serves battles in which monsters come without a base. Nothing is kept
 * here between calls.
 */
#include "game/battle/Battlefield.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/JianTaLevel.h"

namespace {

// The line lies 8.5 in front of the portal, on the smaller z.
constexpr vec3 portalPlace{0, 0, 72};
constexpr vec3 linePlace{0, 0, 63.5f};

} // namespace

// Fences, towers and fields are appended, so the army must come with empty lists; a second call
// would double them.
void Battlefield::Build(Army& army)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    const SceneModeManager::Set& set = scene.Current();
    const Side& side = army.side;

    Object& headquarters = scene.Show(side.isPlayer ? set.playerTower : set.enemyTower);
    army.headquarters =
        std::make_unique<GuardTowerBase>(army, headquarters, float(UIStringCounter::GetShuijingHP()));

    Object& fences = scene.Show(side.isPlayer ? set.playerFences : set.enemyFences);
    fences.setWorldPosition(side.fences);
    // Each child of the fences object becomes a fence with its own hp; without children the army
    // has none.
    for (size_t i = 0; i < fences.childCount(); ++i)
        army.fences.push_back(
            std::make_unique<ResistBase>(army, fences.child(i), float(UIStringCounter::GetZhalanHP())));

    // The player's towers follow his saved tower level, the enemy's the level that JianTaLevel
    // works out for monsters.
    const JianTaLevel level = side.isPlayer ? JianTaLevel::Play(float(PlayerDate::playjianTaLevel))
                                            : JianTaLevel::Monter(JianTaLevel::MonterLevel());
    for (const vec3 place : side.towers) {
        Object& tower = spawnPrefab(side.isPlayer ? "eff_jianta_army" : "eff_jianta_monster", place);
        army.towers.push_back(std::make_unique<JianTaBase>(army, tower, level.hp, level.attack));
    }

    for (size_t i = 0; i < side.fields.size(); ++i) {
        // Both sides share one list of field objects: the player's begin at 0, the enemy's at 2. A
        // third field of the player would take the enemy's first.
        Object& field = scene.Show(set.oilfield, int(i) + (side.isPlayer ? 0 : 2));
        field.setWorldPosition(side.fields[i]);
        army.fields.push_back(std::make_unique<FieldBase>(field));
    }
}

void Battlefield::ShowPortal(const char* portal, bool withLine)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    scene.Show(portal).setWorldPosition(portalPlace);
    if (withLine)
        scene.Show("eff_xiantiao").setWorldPosition(linePlace);
}
