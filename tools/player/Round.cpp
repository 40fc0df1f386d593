/*
 * Gathers the facts of one battle and judges them against fixed limits. Begin copies what is known
 * at the start, Follow refreshes the record from the running battle, and the remaining methods
 * read that record without changing it.
 */
#include "tools/player/Round.h"

#include "game/Common.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"

static constexpr int firstTimedLevel = 4;
static constexpr int shortest = 50;
static constexpr int longest = 180;
static constexpr int longestWithBoss = 240;
// As many as a small attack has.
static constexpr int manyFallen = 10;

static bool isBaseHit(const Army& army)
{
    // This sees the damage of the moment, so the caller has to keep an earlier hit itself.
    const auto isDamaged = [](const auto& building) { return building->Hp < building->MaxHp; };
    return isDamaged(army.headquarters) || std::ranges::any_of(army.fences, isDamaged);
}

Round Round::Begin(const BattleLevel& level)
{
    return {.level = level.number,
            .type = level.row.type,
            .grade = LevelIncreNumManager::Instance().MonsterGrade,
            .armies = ArmyLevels::itemMaxLevelAry,
            .buyLevel = CardLevels::spawnBtnLevel()};
}

void Round::Follow(const ModeLogicBase& battle)
{
    isWon = battle.isWon;
    wasRelived = battle.wasRelived;
    seconds = int(battle.clock.now);
    if (!battle.IsEnd)
        return;
    wasAttacked |= battle.enemy.IsAttacking() || battle.enemy.IsHarassType;
    wasBaseHit |= isBaseHit(battle.player);
    const int alive = int(std::ranges::count_if(battle.player.fighters, &Fighter::IsAlive));
    // The exchange leaves the new count for the next call. From 7 standing to 5 adds 2; from 5 to
    // 7 adds nothing, since reinforcements must not cancel losses.
    fallen += std::max(std::exchange(standing, alive) - alive, 0);
}

bool Round::WasHurtByBoss() const
{
    return type == LevelAttackType::LevelBoss && (wasBaseHit || fallen >= manyFallen);
}

bool Round::IsTimed() const
{
    return level >= firstTimedLevel;
}

bool Round::IsInTime() const
{
    // Both ends belong to the range: 50 and 180 seconds pass, and with a boss up to 240.
    return seconds >= shortest && seconds <= (type == LevelAttackType::LevelBoss ? longestWithBoss : longest);
}
