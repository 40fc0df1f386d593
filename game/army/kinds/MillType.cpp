#include "game/army/kinds/MillType.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"

namespace {

constexpr int blowsPerLoad = 4;
constexpr int mostMiners = 2;
constexpr float pickLength = 1;

} // namespace

void MillType::Start()
{
    OnfildNum = float(blowsPerLoad) * fighter.strength.attack;
}

void MillType::Prepare(float)
{
    if (!fighter.field)
        ChooseField();
    if (fighter.Is_zao && Idex >= army.fences.size())
        fighter.Is_zao = false;
    // Back to work once nobody is near the gold any more.
    if (fighter.Is_millBeak && !army.Foe().HasAnyBeyond(army.side.spearhead + army.side.forward * 13))
        fighter.Is_millBeak = false;
}

void MillType::ChooseField()
{
    const auto free =
        std::ranges::find_if(army.fields, [](const auto& field) { return field->pursuers <= mostMiners; });
    if (free != army.fields.end())
        fighter.field = free->get();
}

void MillType::Charge()
{
    if (fighter.Is_millBeak) {
        Bank();
        return WalkTo({fighter.mEndPos.x, 0, army.side.shelter});
    }
    if (GoldNum > 0 && float(GoldNum) >= OnfildNum) {
        Bank();
        return WalkTo(army.headquarters->GetPos());
    }
    if (!fighter.Is_zao && !fighter.field)
        return WalkToPlace();

    const vec3 work = fighter.Is_zao ? army.fences[Idex]->GetPos() : fighter.field->GetPos();
    WalkTo(work);
    if (distance(fighter.GetPos(), work) < pickLength)
        fighter.stateType = PlayStateType::attack;
}

// Pays out at home, or on the way past it.
void MillType::Bank()
{
    const Side& side = army.side;
    if (GoldNum > 0 && side.depth(fighter.GetPos().z) <= side.depth(side.headquarters) + 1)
        army.AddGold(std::exchange(GoldNum, 0), true);
}

void MillType::Attack()
{
    Stop();
    if (fighter.Is_millBeak || (!fighter.Is_zao && !fighter.field)) {
        fighter.stateType = PlayStateType::charge;
        return;
    }
    LookAt(fighter.Is_zao ? army.fences[Idex]->GetPos() : fighter.field->GetPos());
    fighter.GetAnimator().setBool("Attack", true);
}

void MillType::Sit()
{
    TurnTo(army.side.yaw());
    if (fighter.field || fighter.Is_zao)
        fighter.stateType = PlayStateType::charge;
}

void MillType::EventGamePlay()
{
    GameAudio::PlayAudio("soure_qiaojishuijing", fighter.GetPos(), 1);
    fighter.Is_zao ? Build() : Mine();
}

void MillType::Build()
{
    army.fences[Idex++]->Raise();
    fighter.stateType = PlayStateType::charge;
}

void MillType::Mine()
{
    if (!fighter.field)
        return;
    GoldNum += int(fighter.strength.attack);
    fighter.field->Blood(GoldNum);
}

void MillType::EventEnd()
{
    if (float(GoldNum) >= OnfildNum && fighter.Hp > 0)
        fighter.stateType = PlayStateType::charge;
}
