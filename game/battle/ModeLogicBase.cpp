#include "game/battle/ModeLogicBase.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/battle/BattleView.h"

// From the fall of a headquarters: it explodes, the winners cheer, the result comes.
static constexpr float cheerAfter = 2.8f;
static constexpr float resultAfter = 3.85f;

static constexpr float rageSeconds = 100;

ModeLogicBase::ModeLogicBase(BattleView& view) : view(view) {}

ModeLogicBase::~ModeLogicBase() = default;

void ModeLogicBase::All(Army& army, PlayStateType state)
{
    for (const auto& fighter : army.fighters)
        fighter->stateType = state;
}

void ModeLogicBase::ChangeArmyState(Army& army, ArmyStateType state)
{
    army.armyStateType = state;
    for (const auto& fighter : army.fighters) {
        fighter->IsRunAway = false;
        if (fighter->stateType == PlayStateType::sit || fighter->stateType == PlayStateType::graud)
            fighter->stateType = PlayStateType::charge;
    }
}

void ModeLogicBase::Lose(Army& army)
{
    if (!IsEnd)
        return;
    IsEnd = false;
    isWon = !army.side.isPlayer;
    view.HideControls();
    for (const auto& fighter : army.fighters)
        fighter->Hp = 0;
    All(army.Foe(), PlayStateType::failed);
    clock.After(cheerAfter, [this, &army] { All(army.Foe(), PlayStateType::win); });
    clock.After(resultAfter, [this] { view.EndGame(isWon); });
}

void ModeLogicBase::StartBuff()
{
    rageUntil = clock.now + rageSeconds;
    view.StartBuff();
    clock.After(rageSeconds, [this] {
        if (!isBuff())
            view.ResetBuff();
    });
}

void ModeLogicBase::EndGame()
{
    IsEnd = false;
    for (Army* army : {&player, &enemy}) {
        army->fighters.clear();
        army->towers.clear();
    }
    PoolManager::Instance().UnspawnAll();
}

void ModeLogicBase::Freeze(bool isFrozen)
{
    for (const Army* army : {&player, &enemy})
        for (const auto& fighter : army->fighters) {
            fighter->GetAgent().setEnabled(!isFrozen);
            fighter->GetAnimator().setEnabled(!isFrozen);
        }
}
