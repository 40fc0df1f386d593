/*
 * Runs a numbered level from its start through each tick to a relive. StartGame fills the purses
 * and formations before the opening and the director begin, and Update then moves the armies, the
 * fog and whatever sends newcomers. A relive restores the player's headquarters and brings him
 * troops, gold and the enemy's bonus.
 */
#include "game/modes/normal/ModeLogic_1.h"

#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/modes/normal/levelSide.h"

namespace {

constexpr float relivedShield = 10;
constexpr int relivedGold = 8000;
constexpr int relivedTroops = 5;

// In both purses at the beginning.
struct Gold
{
    int upToLevel;
    int player;
    int enemy;
};
constexpr Gold firstGold[] = {{5, 1500, 1000}, {10, 1000, 1000}, {15, 800, 800}, {20, 600, 600}};
constexpr Gold laterGold{0, 500, 500};
// A present of the hub's.
constexpr int manyCrystals = 8888;

const Gold& goldFor(int level)
{
    // The first row that reaches the level counts, so the rows must stay in rising order. Level 7
    // gets the second row, and level 21 is past them all.
    const auto found =
        std::ranges::find_if(firstGold, [&](const Gold& row) { return level <= row.upToLevel; });
    return found != std::end(firstGold) ? *found : laterGold;
}

} // namespace

ModeLogic_1::ModeLogic_1(BattleView& view, const BattleLevel& level)
    : ModeLogicBase(view, level, levelSide(Side::player, level.Kind()), levelSide(Side::enemy, level.Kind()))
{
}

void ModeLogic_1::StartGame()
{
    // Comes before the opening, which may create monsters at once: their terms take the grade from
    // this manager.
    LevelIncreNumManager::Instance().IntiMonsterInfo();

    const Gold& gold = goldFor(level.number);
    // The present is used up by reading it, so it holds for one battle. It replaces the player's
    // gold and leaves the enemy's alone.
    const bool isRich = std::exchange(ModeLogicManager::Instance().Is_double_Attack, false);
    player.gold = isRich ? manyCrystals : gold.player;
    enemy.gold = gold.enemy;
    view.UpdateTxt_GoldCount(player.gold, false);

    // Set before the opening, which gives the player another formation in his first battle.
    player.formationType = level.Kind().FormationLevelType;
    enemy.formationType = FormationType::FormationSix;
    // True lets Update go on past the armies and the fog, whatever the name suggests.
    IsEnd = true;
    opening.Start();
    director.StartGame();
    if (level.Kind().hasFog)
        fog.emplace(player, enemy);
}

void ModeLogic_1::Update(float SecTime)
{
    // The armies move first, so the fog sees where they are in this tick. Both go on even when the
    // rest below stands still.
    RunArmies(SecTime);
    if (fog)
        fog->Run(SecTime);
    if (!IsEnd)
        return;

    director.TimeCallMethond(SecTime);
    recruits.Run(SecTime);
    opening.Run(SecTime);
    for (Army* army : {&player, &enemy})
        army->moods.Run();
}

void ModeLogic_1::ReliveGame()
{
    recruits.ReliveGame();
    Resume();
    player.headquarters->Restore();
    player.headquarters->Shield(relivedShield);
    SendHelp();
    // What made the enemy's recruits so strong now makes the player's.
    player.IsAddAttack = std::exchange(enemy.IsAddAttack, false);
    for (Army* army : {&player, &enemy})
        army->All(PlayStateType::charge);
    player.AddGold(relivedGold, true);
    director.ReliveGame();
}

void ModeLogic_1::SendHelp()
{
    for (int i = 0; i < relivedTroops; ++i) {
        // By the rules a bomb takes only a thousandth of a boss's health, so against one the help
        // is five recruits of random kinds, and otherwise five bombers.
        if (terms.HasBoss())
            armyMaker.CreateArmy(ArmyType(Random::game().range(0, 3)));
        else
            armyMaker.CreateZhaDanRen();
    }
}
