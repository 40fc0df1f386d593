/*
 * Chooses the few fighters who are heard in a tick and plays their steps and fuses where they are.
 * Run looks for the first fitting fighter of an army and hands him to Step, which ignores a null
 * one. Between ticks there is only one flag per army, for the sound of running home, and one timer
 * value that all sounds share.
 */
#include "game/battle/BattleSounds.h"

#include "engine/anim/Animator.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"

namespace {

constexpr float stepSeconds = 0.3f;
constexpr float softly = 0.5f;
constexpr int bossSteps = 3;
constexpr int armySteps = 4;

// Gives the first match in the army's own order, or nullptr if nobody fits.
template <class Test> const Fighter* firstOf(const Army& army, Test isHeard)
{
    const auto found = std::ranges::find_if(army.fighters, [&](const auto& one) { return isHeard(*one); });
    return found == army.fighters.end() ? nullptr : found->get();
}

bool isMarching(const Fighter& fighter)
{
    return fighter.stateType == PlayStateType::charge;
}

bool isStamping(const Fighter& fighter)
{
    return fighter.type == ArmyType::eArmyBoss_xingxing_6 && isMarching(fighter);
}

// A burning fuse is heard wherever its bomber goes.
bool hasFuse(const Fighter& fighter)
{
    return fighter.type == ArmyType::eArmyMill_5 || fighter.type == ArmyType::eArmyBoss_ZhaDanRen_9;
}

} // namespace

const Fighter* BattleSounds::March::First(const Army& army)
{
    const Fighter* const first = firstOf(army, isMarching);
    // The flag stays set when a later first marcher isn't in "moveBeak", and is cleared as soon as
    // nobody marches.
    is_beakAudio = first && (is_beakAudio || first->GetAnimator().isIn("moveBeak"));
    return first;
}

void BattleSounds::Run(const ModeLogicBase& battle)
{
    if (battle.Terms().HasBoss())
        Step(firstOf(battle.enemy, isStamping), "soure_bosszoulu", bossSteps, softly);
    const Fighter* const ownBomber = firstOf(battle.player, hasFuse);
    // The player's bomber goes before the enemy's. With 0 variants the name is played without a
    // number.
    Step(ownBomber ? ownBomber : firstOf(battle.enemy, hasFuse), "soure_zhadanrenbenpao", 0, 1);

    // Pairs of pointers, so that First changes the flags of this object and not of copies.
    for (const auto& [march, army] : {std::pair(&player, &battle.player), std::pair(&enemy, &battle.enemy)}) {
        const Fighter* const first = march->First(*army);
        Step(first, march->is_beakAudio ? "soure_fanhuipaobu" : "soure_xiangqianpaobu", armySteps, softly);
    }
}

void BattleSounds::Step(const Fighter* fighter, const char* name, int variants, float volume)
{
    if (!fighter)
        return;
    CoroutineHelper::Timer(addTime, stepSeconds, [=] {
        // The upper end is exclusive: 4 variants give 1 to 4. Drawing from the decoration
        // generator leaves the numbers of Random::game, which decide the battle, untouched.
        const std::string variant =
            variants ? std::to_string(Random::decoration().range(1, variants + 1)) : "";
        GameAudio::PlayAudio(name + variant, fighter->GetPos(), volume);
    });
}
