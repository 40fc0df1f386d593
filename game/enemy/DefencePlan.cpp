#include "game/enemy/DefencePlan.h"

#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/enemy/EnemyAttacked.h"

namespace {

constexpr float nearPortal = 60;

// The pause before a wave as a share of the level's waiting time: of a hundred draws, up to which each share
// counts. The draws themselves vary a little.
struct Pause
{
    int upTo;
    float share;
};
constexpr Pause pauses[3][4] = {
    {{40, 0.3f}, {75, 0.35f}, {90, 0.4f}, {100, 0.45f}},
    {{40, 0.3f}, {65, 0.35f}, {90, 0.4f}, {100, 0.45f}},
    {{45, 0.3f}, {75, 0.35f}, {95, 0.4f}, {100, 0.45f}},
};
constexpr float onGuard = 0.7f;
constexpr float onAttack = 0.5f;

} // namespace

void DefencePlan::EnemyInto()
{
    SendWave();
    director.Expect();
    director.Announce();
}

void DefencePlan::SendWave()
{
    isOnItsWay = false;
    const auto& waves = battle.level.row.wavesMonsterList;
    if (!battle.IsEnd || DefenseIndex >= int(waves.size()))
        return;
    for (const char letter : waves[size_t(DefenseIndex)])
        battle.monterMaker.MoterCreateArmy(ArmyType(monsterOf(letter)));
    battle.view.LoadProgress(++DefenseIndex);
    director.Order(ArmyStateType::eAttack);
}

void DefencePlan::Run(float)
{
    if (DefenseIndex == 0 || isOnItsWay)
        return;
    if (monsters.AttackNum() > 0)
        return Remind();

    const auto& waves = battle.level.row.wavesMonsterList;
    const int left = int(waves.size()) - DefenseIndex;
    if (left <= 0)
        return battle.Lose(monsters);
    if (left == 1)
        battle.view.ShowHint(GameHint::eModeTypeEnd);
    isOnItsWay = true;
    director.Order(ArmyStateType::eGuard);
    battle.clock.After(PauseBefore(int(waves[size_t(DefenseIndex)].size())), [this] { SendWave(); });
}

// Nobody waits for a player who is ready.
float DefencePlan::PauseBefore(int waveSize) const
{
    if (player.AttackNum() >= waveSize)
        return 0;
    Random& random = Random::game();
    const auto& rows = pauses[random.range(0, 3)];
    const int draw = random.range(0, 100);
    const Pause& row = *std::ranges::find_if(rows, [=](const Pause& row) { return draw <= row.upTo; });
    return battle.level.row.attackWaiteTime * row.share * (player.IsAttacking() ? onAttack : onGuard);
}

// Who storms the portal leaves his headquarters to the shooters.
void DefencePlan::Remind()
{
    IsShoter = IsShoter || monsters.HasShooters();
    IsDistance = IsDistance || player.HasAnyBeyond(nearPortal);
    if (IsDefReminder || !IsShoter || !IsDistance || !director.IsBreak())
        return;
    IsDefReminder = true;
    battle.view.ShowHint(GameHint::eAttackTips);
}
