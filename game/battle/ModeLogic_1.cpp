/*
 * Fights a battle of gold, miners and towers, in which the enemy has a base only if the level says
 * so. StartGame loads the level, fills both purses, puts up the buildings and prepares the first
 * miners, then lets the director begin. Update moves the armies in every tick, but runs the
 * director, miners, recruits and moods only while IsEnd is true, that is, until the battle is
 * decided. ReliveGame switches this on again after a defeat.
 */
#include "game/battle/ModeLogic_1.h"

#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/BattleView.h"
#include "game/battle/SceneModeManager.h"
#include "game/data/LevelIncreNumManager.h"
#include "game/data/LevelMessage.h"
#include "game/data/PlayerDate.h"
#include "game/data/UIStringCounter.h"

namespace {

constexpr int playerMiners = 2;
constexpr int enemyMiners = 5;
constexpr float relivedShield = 10;
constexpr float towerHp = 1000;
constexpr float towerAttack = 80;

// In both purses at the beginning.
struct Gold
{
    // The last level of the row, itself included.
    int upToLevel;
    int player;
    int enemy;
};
// The first row that fits is taken, so the rows must rise by level. Level 5 gives the player 1500,
// level 6 gives 1000, and from 21 on laterGold gives both sides 500.
constexpr Gold firstGold[] = {{5, 1500, 1000}, {10, 1000, 1000}, {15, 800, 800}, {20, 600, 600}};
constexpr Gold laterGold{0, 500, 500};

const Gold& goldFor(int level)
{
    const auto found =
        std::ranges::find_if(firstGold, [&](const Gold& row) { return level <= row.upToLevel; });
    return found != std::end(firstGold) ? *found : laterGold;
}

} // namespace

ModeLogic_1::ModeLogic_1(BattleView& view) : ModeLogicBase(view) {}

void ModeLogic_1::StartGame()
{
    LevelMessage& level = LevelMessage::Instance();
    // Has to come first: the formation and EnemyIsTower are read from the loaded level below.
    level.loadLevel(PlayerDate::GetCurLevel());
    LevelIncreNumManager::Instance().IntiMonsterInfo();

    const Gold& gold = goldFor(PlayerDate::mPlayLevel);
    player.gold = gold.player;
    enemy.gold = gold.enemy;
    view.UpdateTxt_GoldCount(player.gold, false);

    player.formationType = level.FormationLevelType;
    enemy.formationType = FormationType::FormationSix;
    Build(player);
    // Without a tower the enemy has no headquarters, fences, arrow towers or fields, and his
    // defeat goes straight to the cheers.
    if (level.EnemyIsTower)
        Build(enemy);
    InstansKuanBingNum = playerMiners;
    // Nobody is made here; the callbacks are handed to FirstMiners, which Update runs.
    miners.emplace_back(playerMiners, [this] { armyMaker.CreateArmy(ArmyType::eArmyMill_4); });
    if (level.EnemyIsTower)
        miners.emplace_back(enemyMiners, [this] { monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4); });
    // Before the director begins, because ArmyMaker makes nobody while this is false.
    IsEnd = true;
    director.StartGame();
}

// Appends to the army's lists, so it may run only once for each army of a battle.
void ModeLogic_1::Build(Army& army)
{
    SceneModeManager& scene = SceneModeManager::Instance();
    const SceneModeManager::Set& set = scene.Current();
    const Side& side = army.side;

    Object& headquarters = scene.Show(side.isPlayer ? set.playerTower : set.enemyTower);
    army.headquarters =
        std::make_unique<GuardTowerBase>(army, headquarters, float(UIStringCounter::GetShuijingHP()));

    Object& fences = scene.Show(side.isPlayer ? set.playerFences : set.enemyFences);
    fences.setWorldPosition(side.fences);
    // One fence for each child object, all with the same hp.
    for (size_t i = 0; i < fences.childCount(); ++i)
        army.fences.push_back(
            std::make_unique<ResistBase>(army, fences.child(i), float(UIStringCounter::GetZhalanHP())));

    for (const vec3 place : side.towers) {
        Object& tower = spawnPrefab(side.isPlayer ? "eff_jianta_army" : "eff_jianta_monster", place);
        // Arrow towers have 1000 hp and 80 attack on both sides, whatever the level.
        army.towers.push_back(std::make_unique<JianTaBase>(army, tower, towerHp, towerAttack));
    }

    for (size_t i = 0; i < side.fields.size(); ++i) {
        // With two fields each, the player uses the objects 0 and 1 and the enemy 2 and 3.
        Object& field = scene.Show(set.oilfield, int(i) + (side.isPlayer ? 0 : 2));
        field.setWorldPosition(side.fields[i]);
        army.fields.push_back(std::make_unique<FieldBase>(field));
    }
}

void ModeLogic_1::Update(float SecTime)
{
    // All up to the check of IsEnd also runs after the decision: the steps of a Fall hang on this
    // clock, and the winners still have to cheer.
    clock.Run(SecTime);
    for (Army* army : {&enemy, &player})
        army->RunBuildings(SecTime);
    for (Army* army : {&player, &enemy})
        army->RunFighters(SecTime);
    for (Army* army : {&player, &enemy})
        army->RunTowers(SecTime);
    if (!IsEnd)
        return;

    // From here on new troops and orders arise, which a decided battle no longer gets.
    director.TimeCallMethond(SecTime);
    for (FirstMiners& arriving : miners)
        arriving.Run(SecTime);
    recruits.Run(SecTime);
    for (Army* army : {&player, &enemy})
        army->moods.Run();
}

void ModeLogic_1::ReliveGame()
{
    IsEnd = true;
    wasRelived = true;
    // StartGame always builds the player's headquarters, so it is there. It is restored first and
    // then shielded for 10, which gives him time to recover.
    player.headquarters->Restore();
    player.headquarters->Shield(relivedShield);
    // The enemies were left cheering or standing by their victory and have to march again before
    // the director goes on.
    All(enemy, PlayStateType::charge);
    director.ReliveGame();
}
