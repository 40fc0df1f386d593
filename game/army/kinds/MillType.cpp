#include "game/army/kinds/MillType.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"

namespace {

constexpr int blowsPerLoad = 4;
constexpr float hammerLength = 1;

// Where miners stand around their field: towards the middle, and nearer to home than it or farther.
// The last ones are for crowded fields.
constexpr vec3 places[] = {{0.61f, 0, -0.35f}, {0, 0, -0.7f},       {0.61f, 0, 0.35f},
                           {0, 0, 0.7f},       {-0.61f, 0, -0.35f}, {-0.61f, 0, 0.35f}};

// In a rage miners hit faster; those of a higher level are fast already.
constexpr float rageSpeed = 2;
constexpr float rageSpeedOfSkilled = 1.5f;
constexpr int skilled = 4;

} // namespace

void MillType::Start()
{
    OnfildNum = float(blowsPerLoad) * fighter.strength.attack;
}

void MillType::Prepare(float)
{
    if (!fighter.field)
        ChooseField();
    // He goes on where a dismissed builder has stopped.
    while (fighter.Is_zao && Idex < army.fences.size() && army.fences[Idex]->IsRaised())
        ++Idex;
    if (fighter.Is_zao && Idex >= army.fences.size())
        fighter.Is_zao = false;
    // Back to work once nobody is near the gold any more.
    if (fighter.Is_millBeak && !army.Foe().HasAnyBeyond(army.side.alarm)) {
        fighter.Is_millBeak = false;
        hideout.reset();
    }
}

float MillType::ClipSpeed() const
{
    const float speed = FighterType::ClipSpeed();
    if (!army.side.isPlayer || !army.battle.isBuff())
        return speed;
    const bool isSkilled = fighter.strength.grade > skilled;
    return speed * (isSkilled ? rageSpeedOfSkilled : rageSpeed);
}

void MillType::ChooseField()
{
    const auto free = std::ranges::find_if(
        army.fields, [this](const auto& field) { return field->pursuers < army.minersPerField; });
    if (free == army.fields.end())
        return;
    const vec3 field = (*free)->GetPos();
    const vec3 place = places[size_t((*free)->pursuers) % std::size(places)];
    workplace = field + vec3(field.x < 0 ? place.x : -place.x, 0, army.side.depth(place.z));
    fighter.field = free->get();
}

void MillType::Charge()
{
    if (fighter.Is_millBeak)
        return Hide();
    if (GoldNum > 0 && float(GoldNum) >= OnfildNum) {
        Bank();
        return WalkTo(army.headquarters->GetPos());
    }
    if (!fighter.Is_zao && !fighter.field)
        return army.side.isGoldRush ? WalkTo({0, 0, army.Foe().side.headquarters}) : WalkToPlace();

    const vec3 place = fighter.Is_zao ? army.fences[Idex]->GetPos() : workplace;
    WalkTo(place);
    if (fighter.GetAgent().arrived() || (fighter.Is_zao && distance(fighter.GetPos(), place) < hammerLength))
        fighter.stateType = PlayStateType::attack;
}

void MillType::Hide()
{
    Bank();
    if (!hideout)
        hideout = {fighter.mEndPos.x, 0, army.side.shelter};
    WalkTo(*hideout);
    if (!fighter.GetAgent().arrived())
        return;
    fighter.stateType = PlayStateType::sit;
    // He can't keep still for long.
    Random& random = Random::game();
    hideout = {float(random.range(-2, 2)), 0,
               army.side.shelter - army.side.forward * random.range(0.0f, 2.0f)};
    restsUntil = army.battle.clock.now + float(random.range(3, 10));
}

// Pays out at home, or on the way past it.
void MillType::Bank()
{
    const Side& side = army.side;
    if (GoldNum == 0 || side.depth(fighter.GetPos().z) > side.depth(side.headquarters) + 1)
        return;
    const int load = std::exchange(GoldNum, 0);
    army.AddGold(load + int(float(load) * fighter.strength.bankingShare), true);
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
    if (fighter.Is_millBeak ? army.battle.clock.now >= restsUntil : fighter.field || fighter.Is_zao)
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
    if (army.side.isPlayer)
        army.battle.playHurt[size_t(fighter.type)] += fighter.strength.attack;
}

void MillType::EventEnd()
{
    if (float(GoldNum) >= OnfildNum && fighter.Hp > 0)
        fighter.stateType = PlayStateType::charge;
}
