/*
 * Runs what all modes share: the tick of both armies, orders, the decision, rage, freezing and
 * clearing up. IsEnd is true while the battle is undecided; Lose and Conclude switch it off,
 * Resume switches it on again. Lose leaves the ending to a Fall, which comes back through
 * Celebrate, while Conclude goes to the result at once. EndGame empties the field when the battle
 * is left.
 */
#include "game/battle/ModeLogicBase.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/camera/ShakeCamera.h"

static constexpr float rageSeconds = 100;
static constexpr float slowMotion = 0.55f;
static constexpr float armsRaised = 0.95f;

ModeLogicBase::ModeLogicBase(BattleView& view, BattleLevel level, const Side& playerSide,
                             const Side& enemySide)
    : Battle(view, std::move(level), playerSide, enemySide)
{
}

ModeLogicBase::~ModeLogicBase() = default;

// The clock goes first, so steps that are due take effect before anybody acts in this tick.
void ModeLogicBase::RunArmies(float SecTime)
{
    clock.Run(SecTime);
    for (Army* army : {&enemy, &player})
        army->RunBuildings(SecTime);
    for (Army* army : {&player, &enemy})
        army->RunFighters(SecTime);
    for (Army* army : {&player, &enemy})
        army->RunTowers(SecTime);
}

void ModeLogicBase::ShakeGround() const
{
    ShakeCamera::Shake();
}

void ModeLogicBase::ChangeArmyState(Army& army, ArmyStateType state)
{
    // Repeating the current order does nothing. Otherwise the new state is stored, even if neither
    // case below applies to it.
    if (std::exchange(army.armyStateType, state) == state)
        return;
    if (state == ArmyStateType::eGuard)
        FallBack(army);
    else if (state == ArmyStateType::eAttack && army.side.isPlayer)
        army.Formationtransformation(FormationType::FormationTwo);
}

void ModeLogicBase::FallBack(Army& army)
{
    for (const auto& tower : army.towers)
        tower->ShowUp();
    for (const auto& fighter : army.fighters) {
        fighter->foe = nullptr;
        fighter->NewOrders();
        // The player's miners and cheering fighters keep what they do; of the enemy's army
        // everybody charges.
        const bool isBusy =
            fighter->type == ArmyType::eArmyMill_4 || fighter->stateType == PlayStateType::win;
        if (!isBusy || !army.side.isPlayer)
            fighter->stateType = PlayStateType::charge;
    }
    if (army.side.isPlayer)
        return;
    // When the enemy falls back, the player's fighters drop their targets as well. When the player
    // falls back, the enemy's keep theirs.
    player.Is_Surround = false;
    for (const auto& fighter : player.fighters)
        fighter->foe = nullptr;
}

void ModeLogicBase::Lose(Army& army, Fall::Cause cause)
{
    // If both headquarters fall in one tick, the second call ends here and isWon stays as it was.
    if (!IsEnd)
        return;
    IsEnd = false;
    isWon = !army.side.isPlayer;
    view.CloseRaidHint();
    view.Decided();
    // Comes last because the constructor may call Celebrate at once, when the outcome has to be
    // settled.
    fall = std::make_unique<Fall>(*this, army, cause);
}

void ModeLogicBase::Celebrate(Army& winner)
{
    winner.All(PlayStateType::win);
    Clock::get().setScale(slowMotion);
    if (!winner.side.isPlayer)
        return;
    GameAudio::PlayCheer();
    // The player's army cheers for 0.95 and then stands guard; a winning enemy gets no such step.
    clock.After(armsRaised, [this] { player.All(PlayStateType::graud); });
}

void ModeLogicBase::Conclude(bool isSucceed)
{
    // No Fall is made, and unlike Lose this doesn't ask whether the battle was decided before.
    IsEnd = false;
    isWon = isSucceed;
    view.EndGame(isWon);
}

void ModeLogicBase::Resume()
{
    // The old ending is dropped before the battle counts as undecided again, which lets Lose
    // decide it anew. wasRelived stays set and raises the level of later recruits.
    fall.reset();
    IsEnd = true;
    Is_LimtTime = false;
    wasRelived = true;
}

void ModeLogicBase::StartBuff()
{
    // Sets the end instead of adding to it: started at 40 it lasts until 140, and started again at
    // 60 until 160.
    rageUntil = clock.now + rageSeconds;
}

void ModeLogicBase::EndGame()
{
    IsEnd = false;
    // A battle may end in a pause, and the next one gets the same bodies.
    Freeze(false);
    // Only after the thaw above, which reaches nobody once these lists are empty. The bodies
    // return to the pool when their fighters and towers are gone.
    for (Army* army : {&player, &enemy}) {
        army->fighters.clear();
        army->towers.clear();
    }
    PoolManager::Instance().UnspawnAll();
}

void ModeLogicBase::Freeze(bool isOn)
{
    isFrozen = isOn;
    for (const Army* army : {&player, &enemy})
        for (const auto& fighter : army->fighters) {
            fighter->GetAgent().setEnabled(!isFrozen);
            fighter->GetAnimator().setEnabled(!isFrozen);
        }
    for (const Army* army : {&player, &enemy})
        for (const auto& tower : army->towers)
            tower->Freeze(isFrozen);
}
