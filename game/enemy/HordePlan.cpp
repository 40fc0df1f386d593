/*
 * Brings all of the level's monsters at the start, as a crowd or as a boss, and ends the battle
 * when none of them is left. StartGame fills the field, Open sends it to attack, and Run watches
 * for the end. isComplete links them: the leaders come a moment after their crowd, and until then
 * an empty field must not count as beaten.
 */
#include "game/enemy/HordePlan.h"

#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/levels/Chapter.h"
#include "game/enemy/EnemyAttacked.h"

namespace {

constexpr float untilLeaders = 0.1f;
constexpr float leadersZ = 64;
constexpr float bossZ = 60;

constexpr ArmyType bosses[] = {ArmyType::eArmyBoss_penghuo_8, ArmyType::eArmyBoss_xingxing_6,
                               ArmyType::eArmyBoss_jianshi_7};

} // namespace

GameHint HordePlan::Introduction() const
{
    return battle.Terms().HasBoss() ? GameHint::eBossPlayIntrod : GameHint::eGeneralPlayIntrod;
}

void HordePlan::StartGame()
{
    if (battle.Terms().HasBoss())
        BringBoss();
    else
        BringCrowd();
}

// The last ones are the leaders.
void HordePlan::BringCrowd()
{
    const std::string& crowd = battle.level.row.awaveTypeList;
    const int leaders = Random::game().range(1, 3);
    // The cast keeps the difference signed: a crowd of 1 with 2 leaders gives -1, and the loop
    // makes nobody instead of wrapping round.
    for (int i = 0; i < int(crowd.size()) - leaders; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType(monsterOf(crowd[size_t(i)])));
    // The crowd is held by reference, so the level's row must stay in place until the timer fires.
    battle.clock.After(untilLeaders, [this, &crowd, leaders] {
        // Leaders are of the lowest kind in the crowd, or of kind 0 if the crowd is empty.
        const int kind = crowd.empty() ? 0 : monsterOf(std::ranges::min(crowd, {}, monsterOf));
        const float beside = leaders > 1 ? 1 : 0;
        for (int i = 0; i < leaders; ++i)
            battle.monterMaker.CreateLeader(ArmyType(kind), {i ? -beside : beside, 0, leadersZ});
        isComplete = true;
    });
}

void HordePlan::BringBoss()
{
    // The boss changes every mChangeSceneByLevel levels, and turn 3 begins again with the first.
    const int turn = battle.level.number / Chapter::mChangeSceneByLevel;
    const ArmyType boss = bosses[size_t(turn) % std::size(bosses)];
    battle.monterMaker.InstansBoss(boss, {0, 0, bossZ});
    // The ape-man comes by himself; the others wait, and so must not be waited for.
    if (boss != ArmyType::eArmyBoss_xingxing_6)
        limit = std::make_unique<TimeLimit>(battle);
    isComplete = true;
}

void HordePlan::Open()
{
    // Only the opening forms up the player's guards and warns him; after a relive EnemyInto is
    // called alone.
    director.Expect();
    EnemyInto();
    director.Announce();
}

void HordePlan::EnemyInto()
{
    director.Order(ArmyStateType::eAttack);
}

bool HordePlan::ReliveGame()
{
    if (limit)
        limit->ReliveGame();
    return true;
}

void HordePlan::Run(float SecTime)
{
    // Checked ahead of the time limit, so a field cleared in the limit's last tick still counts as
    // the player's win.
    if (isComplete && monsters.AttackNum() == 0)
        return battle.Lose(monsters);
    if (limit)
        limit->Run(SecTime);
}
