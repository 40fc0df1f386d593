/*
 * Drives a worker through charge, attack and sit, each of which moves on by setting
 * fighter.stateType. Prepare comes first in a tick and looks for a field or the next fence, so
 * that the others have a goal. Charge walks there or carries a full load home, the blows fall in
 * EventGamePlay, and EventEnd stops the hammering once the load is full. A bad wound sets
 * isFleeing, which turns Charge towards the shelter until the foes have left.
 */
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

// Where miners stand around their field, in degrees from the side that looks home. The last ones are for
// crowded fields.
constexpr float places[] = {0, 45, -45, 90, -90, 135};
// Of the length of his pick.
constexpr float withinReach = 0.9f;
// He delivers his load that far before the headquarters.
constexpr float doorstep = 1;

// In a rage miners are faster; those of a higher level hit fast already.
constexpr float rageSpeed = 2;
constexpr float rageSpeedOfSkilled = 1.5f;
constexpr int skilled = 4;

} // namespace

// The first miner made while needsBuilder is set takes the job and clears the flag, so the next
// one gets none.
MillType::MillType(Fighter& fighter) : FighterType(fighter), Is_zao(std::exchange(army.needsBuilder, false))
{
}

void MillType::Start()
{
    // An attack of 5 makes a load of 20, full after four blows. Mine cuts fractions off: with 2.5
    // the load is 10 and each blow brings 2, so it takes five.
    OnfildNum = float(blowsPerLoad) * fighter.strength.attack;
}

void MillType::Prepare(float)
{
    if (!fighter.field)
        ChooseField();
    // He goes on where a dismissed builder has stopped.
    while (Is_zao && Idex < army.fences.size() && army.fences[Idex]->IsRaised())
        ++Idex;
    // Must follow the loop: Charge, Attack and Build use Idex without checking it, and rely on
    // Is_zao being false when no fence is left.
    if (Is_zao && Idex >= army.fences.size())
        Is_zao = false;
    // Back to work once nobody is near the gold any more.
    if (isFleeing && !army.Foe().HasAnyBeyond(army.side.alarm))
        isFleeing = false;
}

void MillType::WasHit(float, Fighter*)
{
    // In a gold rush nobody flees, however badly he is hurt.
    if (fighter.Hp <= fighter.MaxHp * army.side.minersCourage && !army.side.isGoldRush)
        isFleeing = true;
}

float MillType::ClipSpeed() const
{
    const float speed = FighterType::ClipSpeed();
    if (!army.side.isPlayer || !army.battle.isBuff())
        return speed;
    // The skilled are held back only while they hammer; they walk at the full rage speed.
    const bool isSkilled = fighter.stateType == PlayStateType::attack && fighter.strength.grade > skilled;
    return speed * (isSkilled ? rageSpeedOfSkilled : rageSpeed);
}

void MillType::ChooseField()
{
    const auto free = std::ranges::find_if(
        army.fields, [this](const auto& field) { return field->pursuers < army.minersPerField; });
    if (free == army.fields.end())
        return;
    const vec3 field = (*free)->GetPos();
    const vec3 home = normalize(vec3(-field.x, 0, army.side.headquarters - field.z));
    // The number already at the field picks the angle: with two there he stands at -45 degrees.
    // From six on the angles repeat.
    const float turn = places[size_t((*free)->pursuers) % std::size(places)];
    workplace = field + fromAngles({0, turn, 0}) * home * army.side.pickLength * withinReach;
    fighter.field = free->get();
}

void MillType::Charge()
{
    if (isFleeing)
        return IsMoveRotate ? MillAbout() : Hide();
    const Side& side = army.side;
    // The order matters: fleeing goes before delivering, and delivering before new work. After
    // banking the load is 0, so the next tick leads back to the field.
    if (GoldNum > 0 && float(GoldNum) >= OnfildNum) {
        if (side.depth(fighter.GetPos().z) <= side.depth(side.headquarters) + doorstep)
            Bank();
        return WalkTo(army.headquarters->GetPos());
    }
    if (!Is_zao && !fighter.field)
        return side.isGoldRush ? WalkTo({0, 0, army.Foe().side.headquarters}) : WalkToPlace();

    WalkTo(Is_zao ? army.fences[Idex]->GetPos() : workplace);
    if (HasReachedWork())
        fighter.stateType = PlayStateType::attack;
}

bool MillType::HasReachedWork() const
{
    // The workplace is 0.9 of a pick's length from the field, so he may start a little before he
    // arrives, even if others stand in his way. Without a fence to raise he needs a field here;
    // Charge has seen to that.
    return fighter.GetAgent().arrived() ||
           (Is_zao ? DistanceTo(*army.fences[Idex]) < hammerLength
                   : distance(fighter.GetPos(), fighter.field->GetPos()) < army.side.pickLength);
}

void MillType::Hide()
{
    // The player's delivers on his way past home; the enemy's load is safe as soon as he runs.
    const Side& side = army.side;
    if (!side.isPlayer || side.depth(fighter.GetPos().z) <= side.depth(side.headquarters))
        Bank();
    WalkTo({fighter.mEndPos().x, 0, side.shelter});
    if (!fighter.GetAgent().arrived())
        return;
    fighter.stateType = PlayStateType::sit;
    const auto [least, most] = side.restSeconds;
    // Sit compares this with the same clock and lets him out afterwards.
    restsUntil = army.battle.clock.now + float(Random::game().range(least, most + 1));
}

void MillType::MillAbout()
{
    // The goal is kept until he gets there; a new draw in each tick would make him waver.
    if (!hideout) {
        Random& random = Random::game();
        const auto x = float(random.range(-2, 2));
        hideout = {x, 0, random.range(army.side.hideout[0], army.side.hideout[1])};
    }
    WalkTo(*hideout);
    if (fighter.GetAgent().arrived())
        hideout.reset();
}

void MillType::Bank()
{
    // The load is emptied as it is read, so calling this every tick pays only once. A load of 20
    // with a bankingShare of 0.25 brings 25.
    if (const int load = std::exchange(GoldNum, 0); load > 0)
        army.AddGold(load + int(float(load) * fighter.strength.bankingShare), true);
}

void MillType::Attack()
{
    Stop();
    // Leaves before LookAt needs a field that he may have lost.
    if (isFleeing || (!Is_zao && !fighter.field)) {
        fighter.stateType = PlayStateType::charge;
        return;
    }
    LookAt(Is_zao ? army.fences[Idex]->GetPos() : fighter.field->GetPos());
    fighter.GetAnimator().setBool("Attack", true);
}

void MillType::Sit()
{
    TurnTo(army.side.yaw());
    // Once his rest is over, this makes Charge send him about instead of back into the shelter.
    IsMoveRotate = isFleeing && army.battle.clock.now >= restsUntil;
    if (isFleeing ? IsMoveRotate : fighter.field || Is_zao)
        fighter.stateType = PlayStateType::charge;
}

void MillType::EventGamePlay()
{
    Is_zao ? Build() : Mine();
}

void MillType::Build()
{
    // Idex moves on at once; Prepare then skips fences that are raised already.
    army.fences[Idex++]->Raise();
    fighter.stateType = PlayStateType::charge;
}

void MillType::Mine()
{
    if (!fighter.field)
        return;
    GameAudio::PlayAudio("soure_qiaojishuijing", fighter.GetPos(), 1);
    GoldNum += int(fighter.strength.attack);
    fighter.field->Blood(GoldNum);
    if (army.side.isPlayer)
        army.battle.playHurt[size_t(fighter.type)] += fighter.strength.attack;
}

void MillType::EventEnd()
{
    // With less than a full load he stays in attack and goes on hammering. The dead keep their
    // state.
    if (float(GoldNum) >= OnfildNum && fighter.Hp > 0)
        fighter.stateType = PlayStateType::charge;
}
