/*
 * Runs the waves of one level as a cycle of timer and tick. A timer calls CreateEnemy, which sends
 * a wave and sets the enemy to attack; once JudgmentWaveDeath finds the field empty, DefenseType
 * sets the enemy on guard and starts the next timer. After the last wave the tick gives true
 * instead. The change of state matters: without it, each tick of the pause would start another
 * timer.
 */
#include "game/modes/endless/field/EndlessModeManager.h"

#include "game/enemy/siege/CallForHelp.h"
#include "game/modes/endless/ModeLogic_endless.h"

namespace {

constexpr vec3 bossPost{0, 0, 74};
constexpr vec3 leadersPost{0, 0, 85};

// Along z, where the five metres begin in which they come out of the ground.
constexpr int sneakLine = 30;
constexpr int rescueLine = 55;

// Seconds between two waves, for an army of at least so many heads.
struct Pause
{
    int heads;
    float seconds;
};
// Sorted by falling heads, as the first row that fits is taken: 47 heads wait 5 seconds. The row
// for 0 fits everybody, so the search finds one.
constexpr Pause pauses[] = {{50, 0.1f}, {45, 5}, {40, 6}, {30, 8}, {20, 12}, {10, 16}, {0, 20}};

vec3 placeBehind(int line)
{
    const int x = Random::game().range(-2, 3);
    return {x, 0, Random::game().range(line, line + 5)};
}

} // namespace

EndlessModeManager::EndlessModeManager(ModeLogic_endless& battle, EndlessLevel level, float bindingTime)
    : battle(battle), level(level), plan(WavePlan::Draw(level)), kinds(WavePlan::DrawKinds(level)),
      leadersLeft(level.DrawLeaders()), mayCall(level.IsRescue())
{
    battle.clock.After(
        bindingTime, [this] { CreateEnemy(); }, this);
}

int EndlessModeManager::MonstersLeft() const
{
    // With 18 in all and 4 sent, 14 are to come. Helpers called in the last wave count only
    // through the field.
    const int toCome = wave < plan.TotalLevelNum() ? plan.TotalNum() - DusecNum : 0;
    return battle.enemy.AttackNum() + toCome;
}

void EndlessModeManager::CreateEnemy()
{
    const int size = plan.Sizes()[size_t(wave++)];
    // wave has already been raised above, so 1 means the first one.
    const bool isSneaking = wave == 1 && level.IsSneak() && !level.IsIntroduction();
    if (isSneaking)
        battle.Screen().ShowEndlessHint(GameHint::eSneakAttack);
    if (level.IsBoss())
        battle.monterMaker.InstansBoss(ArmyType::eArmyBoss_xingxing_6, bossPost);
    else
        for (const ArmyType type : plan.DrawWave(size, kinds))
            Send(type, isSneaking);
    DusecNum += size;
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
}

void EndlessModeManager::Send(ArmyType type, bool isSneaking)
{
    MonterMaker& maker = battle.monterMaker;
    // A sneaking wave uses up no leaders, so they are kept for the next one.
    if (isSneaking) {
        if (Fighter* const monster = maker.Create(type, placeBehind(sneakLine)))
            monster->Sneak();
    } else if (leadersLeft > 0) {
        --leadersLeft;
        maker.CreateLeader(type, leadersPost);
    } else {
        maker.MoterCreateArmy(type);
    }
}

bool EndlessModeManager::JudgmentWaveDeath()
{
    if (wave == 0 || !battle.enemy.IsAttacking())
        return false;
    const int left = battle.enemy.AttackNum();
    const bool isLast = wave == plan.TotalLevelNum();
    // mayCall is spent only when exactly one is left of the last wave; a fall from two to none
    // within a tick brings no help. left keeps its old value, so this tick doesn't end the level.
    if (left == 1 && isLast && std::exchange(mayCall, false))
        CallForRescue();
    if (left == 0 && !isLast)
        DefenseType();
    return left == 0 && isLast;
}

// As many come as the wave began with.
void EndlessModeManager::CallForRescue()
{
    battle.Screen().ShowEndlessHint(GameHint::eCallHelp);
    for (int i = 0; i < plan.Sizes().back(); ++i) {
        const ArmyType type = CallForHelp::GetCallMonsterType(battle.level.number);
        battle.monterMaker.Create(type, placeBehind(rescueLine));
    }
}

void EndlessModeManager::DefenseType()
{
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eGuard);
    const int heads = battle.recruits.HeroCount({});
    const Pause& pause = *std::ranges::find_if(pauses, [=](const Pause& row) { return heads >= row.heads; });
    battle.clock.After(
        pause.seconds, [this] { CreateEnemy(); }, this);
}
