/*
 * Drives one fighter as a state machine that ticks in Run. Each tick looks for targets, follows
 * the army's orders, lets the subclass adjust the state in Prepare, enters a changed state once
 * and then runs it. The state methods pick what comes next by writing fighter.stateType, which is
 * entered on a later tick. Clips time the blows: Attack chooses the victim and starts the strike,
 * EventGamePlay lands it through the subclass's Strike or StrikeSpecially, and EventEnd permits
 * the next.
 */
#include "game/army/kinds/FighterType.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"

namespace {

// Somebody who stands farther from his place goes back to it.
constexpr float offPlace = 0.4f;
constexpr float besidePlaceSpeed = 2;
constexpr float backwardsSpeed = 2;
// Bodies need more room in a fight than in formation.
constexpr float playRadius = 0.25f;
constexpr float radiusGrowth = 0.1f;
constexpr float turning = 5;
// An army closes in on a broad front, not in a file: so far from its prey it still fans out.
constexpr float abreast = 4;
constexpr float fan = 1.6f;
constexpr float fieldEdge = 3.8f;
constexpr int ranksAtFront = 10;
// Who is that near his place at the front counts as being there.
constexpr float offFront = 2.2f;
constexpr int gradesPerLook = 10;
// Along z.
constexpr float maxAttackDistans = 80;

// What shows over the head of somebody who is afflicted.
constexpr std::pair<PlayStateType, const char*> marks[] = {{PlayStateType::vertigo, "xuanyun_game"},
                                                           {PlayStateType::runAway, "kongju_game"},
                                                           {PlayStateType::silent, "chenmo_game"}};

// Who is down, or cheers, has no special attack.
bool isUpright(PlayStateType state)
{
    return state == PlayStateType::attack || state == PlayStateType::charge || state == PlayStateType::sit ||
           state == PlayStateType::graud;
}

} // namespace

FighterType::FighterType(Fighter& fighter) : fighter(fighter), army(fighter.army), targets(fighter) {}

void FighterType::Run(float SecTime)
{
    // Kept for the methods called during this tick, such as TurnTo and Slide, which take no time
    // of their own.
    delta = SecTime;
    // Set anew on each tick, so no state written since the last one can keep somebody without
    // health on his feet.
    if (fighter.Hp <= 0)
        fighter.stateType = PlayStateType::death;
    else if (fighter.type != ArmyType::eArmyMill_4)
        targets.Run(SecTime, {IsOnAttack(), MayChase(), Sight(), LastPrey()});
    // Returns before states are compared, so a retreating fighter neither enters nor runs a state.
    // The dead pass on, or they would never get to Dead.
    if (army.armyStateType == ArmyStateType::eBack && fighter.IsAlive() && Obeys())
        return Stop();
    FollowOrders();
    Prepare(SecTime);
    if (isSpecialDue && isUpright(fighter.stateType))
        fighter.stateType = PlayStateType::runAttack;

    // The exchange stores the new state while it compares it with the old one, so EnterState runs
    // once for each change seen here. Prepare and the special attack must have had their say
    // before.
    if (fighter.stateType != std::exchange(lastPlayStateType, fighter.stateType)) {
        EnterState();
        Pose();
    } else if (fighter.stateType == PlayStateType::charge && pace.Watch(fighter.GetPos(), delta)) {
        Pose();
    }
    RunState();
}

void FighterType::EnterState()
{
    // Goes before pace.Start, which is then given the speed without the haste that has just ended.
    EndHaste();
    pace.Start(fighter.GetPos(), MoveSpeed());
    // Somebody who was never afflicted has no marks to clear. For the others each mark is shown or
    // hidden by whether its state is the present one.
    if (afflictedUntil > 0)
        for (const auto& [state, mark] : marks)
            fighter.Show(mark, fighter.stateType == state);
    if (fighter.stateType == PlayStateType::blowUp || fighter.stateType == PlayStateType::beatBack)
        fighter.GetAnimator().play(ClipOf(fighter.stateType));
    if (fighter.stateType != PlayStateType::attack)
        return;
    // Whoever enters the attack may strike at once, even if his last clip was cut off before
    // EventEnd.
    Is_Attack = true;
    // The exchange comes first in the condition, so the first fight counts for everybody and a
    // leader orders the special attack only then.
    if (!std::exchange(hasFought, true) && fighter.IsLeader() && fighter.type <= ArmyType::eArmyShooter_2)
        OrderSpecial();
}

void FighterType::FollowOrders()
{
    const bool isOnAttack = IsOnAttack();
    Agent& agent = fighter.GetAgent();
    // Grows by 0.1 a second and not at a stroke: from 0.15, say, it takes one second to reach
    // 0.25. Outside an attack it falls back at once.
    agent.radius = isOnAttack && army.IsAttacking()
                       ? std::min(agent.radius + radiusGrowth * delta, playRadius)
                       : army.side.startRadius;
    // What follows is done only when his orders have changed since the last tick.
    if (std::exchange(wasOnAttack, isOnAttack) == isOnAttack)
        return;
    // Somebody who is called back goes home before he chases anybody again.
    if (!isOnAttack)
        IsBreak = false;
    EndHaste();
    OrdersChanged();
    Pose();
}

bool FighterType::Obeys() const
{
    // Fighters who are no bombers always obey. A bomber does so only on the player's side and if
    // the battle's rules allow it.
    return !isBomber(fighter.type) || (army.side.isPlayer && army.battle.Rules().DoBombersObey());
}

bool FighterType::IsOnAttack() const
{
    // In an attack everybody takes part except those who run away; otherwise only those singled
    // out by the two calls on the right.
    return army.IsAttacking() ? !fighter.IsRunAway() : fighter.IsSaoRao() || fighter.Is_qixi();
}

bool FighterType::IsInOwnHalf() const
{
    return army.side.depth(fighter.GetPos().z) <= army.side.depth(Side::middle);
}

// --- what is done to it

void FighterType::Afflict(PlayStateType state, float seconds)
{
    if (Is_Special())
        return;
    // A later affliction replaces the earlier one together with its end, even if that would have
    // lasted longer.
    fighter.stateType = state;
    afflictedUntil = army.battle.clock.now + seconds;
}

void FighterType::Hasten(float factor)
{
    // Factors multiply: 0.5 twice leaves a quarter of the speed, and 0.5 followed by 2 restores
    // it. The mark shows only while the product is below 1.
    haste *= factor;
    fighter.Show("huanman_game", haste < 1);
}

void FighterType::EndHaste()
{
    // The type is tested first, so for kinds after eArmyMaster_3 the haste isn't reset and
    // outlasts a change of state.
    if (fighter.type <= ArmyType::eArmyMaster_3 && std::exchange(haste, 1.0f) < 1)
        fighter.Show("huanman_game", false);
}

float FighterType::MoveSpeed() const
{
    return fighter.strength.moveSpeed * haste;
}

// --- targets

BattleTarget* FighterType::Prey() const
{
    // The order of the list is the order of preference, with the headquarters last. Somebody not
    // on the attack gets only the first entry: if his foe is dead, a standing fence is no prey for
    // him.
    BattleTarget* const headquarters = army.Foe().headquarters.get();
    for (BattleTarget* target :
         {static_cast<BattleTarget*>(fighter.foe.get()), static_cast<BattleTarget*>(fighter.fence.get()),
          fighter.cart.get(), static_cast<BattleTarget*>(fighter.tower.get()), headquarters}) {
        if (target && target->IsAlive())
            return target;
        if (!IsOnAttack())
            break;
    }
    return nullptr;
}

float FighterType::DistanceTo(const BattleTarget& target) const
{
    return fighter.DistanceTo(target);
}

float FighterType::Reach(const BattleTarget& target) const
{
    // Who may go no farther shoots as far as he sees, or a single foe could pick off an army that waits.
    const bool isAtFront = IsBeyondFront(target) && distance(fighter.GetPos(), FrontPlace()) < offFront;
    return isAtFront ? Sight() : fighter.strength.attackRang;
}

float FighterType::LastPrey() const
{
    return army.side.lastPrey;
}

float FighterType::Sight() const
{
    return fighter.strength.rayDistans;
}

float FighterType::ClipSpeed() const
{
    return fighter.stateType == PlayStateType::attack ? fighter.strength.attackSpeed : 1;
}

std::string FighterType::Graded(const char* name, int first, int last) const
{
    // With first 1 and last 3, grade 9 gives 1, grade 25 gives 3, and grade 40 would give 5 but is
    // held at 3.
    return name + std::to_string(std::min(first + fighter.strength.grade / gradesPerLook, last));
}

// --- moving

void FighterType::Stop()
{
    fighter.GetAgent().setDestination(fighter.GetPos());
}

void FighterType::WalkTo(vec3 place)
{
    Agent& agent = fighter.GetAgent();
    agent.speed = MoveSpeed();
    agent.setDestination(place);
}

quat FighterType::HeadingTo(vec3 place) const
{
    const vec3 way = place - fighter.GetPos();
    // Without a way there is no heading, and the angle would come out as 0 and turn him; he keeps
    // his rotation instead.
    if (way.x == 0 && way.z == 0)
        return fighter.GetObj().rotation();
    return fromAngles({0, glm::degrees(std::atan2(way.x, way.z)), 0});
}

void FighterType::LookAt(vec3 place)
{
    fighter.GetObj().setRotation(HeadingTo(place));
}

void FighterType::Face(const BattleTarget& target)
{
    LookAt(target.GetPos());
}

void FighterType::TurnTo(float yaw)
{
    Object& body = fighter.GetObj();
    // Covers a share of the remaining turn, a tenth in a tick of 0.02 seconds, so he slows as he
    // comes round. The cap stops long ticks from turning him too far.
    body.setRotation(slerp(body.rotation(), fromAngles({0, yaw, 0}), std::min(turning * delta, 1.0f)));
}

void FighterType::WalkToPlace()
{
    WalkTo(fighter.mEndPos());
    // Who has turned round on his way home runs.
    Pose();
    Agent& agent = fighter.GetAgent();
    // WalkTo has just set the usual speed, so these changes must come after it. The last stretch
    // has a fixed speed of 2, whatever his own.
    if (distance(fighter.GetPos(), fighter.mEndPos()) < 1)
        agent.speed = besidePlaceSpeed;
    else if (WalksBackwards())
        agent.speed += backwardsSpeed;
    if (agent.arrived())
        fighter.stateType = PlayStateType::sit;
}

bool FighterType::WalksBackwards() const
{
    // True when he isn't on the attack and his body faces against his side's forward direction:
    // with forward 1 and a facing of -0.7 along z the product is negative.
    return !IsOnAttack() && !fighter.IsRondomMoveBeak() &&
           army.side.forward * (fighter.GetObj().worldRotation() * vec3(0, 0, 1)).z < 0;
}

void FighterType::Slide()
{
    Stop();
    // Only a clip tells when he is up again, and a damaged figure has none.
    if (!fighter.GetAnimator().clip())
        return JifeiTui();
    fighter.MoveBy(fighter.Knocks().Knocked(fighter.ClipPart(), delta));
}

// --- what it does

void FighterType::RunState()
{
    // Set on every tick, so the attack speed stops applying as soon as he is in another state.
    fighter.GetAnimator().speed = ClipSpeed();
    switch (fighter.stateType) {
    case PlayStateType::attack:
        return Attack();
    case PlayStateType::graud:
        return Wait();
    case PlayStateType::sit:
        return Sit();
    case PlayStateType::death:
        return fighter.Dead(delta);
    case PlayStateType::charge:
        return Charge();
    case PlayStateType::blowUp:
    case PlayStateType::beatBack:
        return Slide();
    case PlayStateType::crash:
        return Crash();
    case PlayStateType::runAttack:
        Pose();
        return RunAttack();
    case PlayStateType::win:
    case PlayStateType::failed:
        return Stop();
    case PlayStateType::vertigo:
    case PlayStateType::runAway:
    case PlayStateType::silent:
        return Suffer();
    }
}

void FighterType::Suffer()
{
    if (fighter.stateType == PlayStateType::runAway)
        WalkTo({0, 0, army.side.headquarters});
    else if (fighter.stateType == PlayStateType::silent && fighter.foe)
        WalkTo(fighter.foe->GetPos());
    else
        Stop();
    // Charge then decides afresh what to do, whether to fight, walk or go home.
    if (army.battle.clock.now >= afflictedUntil)
        fighter.stateType = PlayStateType::charge;
}

void FighterType::Attack()
{
    Stop();
    BattleTarget* const prey = Prey();
    if (!prey) {
        fighter.stateType = PlayStateType::charge;
        return;
    }
    // Whoever is in the middle of a strike doesn't turn away from its victim.
    Face(struck && !Is_Attack ? *struck : *prey);
    // A strike is under way until EventEnd sets this again, so till then he neither picks a new
    // victim nor leaves because the prey is out of reach.
    if (!Is_Attack)
        return;
    if (DistanceTo(*prey) > Reach(*prey)) {
        fighter.stateType = PlayStateType::charge;
        return;
    }
    Is_Attack = false;
    // Remembered for EventGamePlay, which hits this victim even if Prey would name another by
    // then.
    struck = prey;
    BeginAttack(*prey);
}

void FighterType::BeginAttack(BattleTarget&)
{
    fighter.GetAnimator().setBool("Attack", true);
}

void FighterType::Engage(const BattleTarget&)
{
    Stop();
    // Somebody not ready waits in graud until he is, and then goes through Charge again, which
    // measures the distance anew.
    fighter.stateType = IsReady() ? PlayStateType::attack : PlayStateType::graud;
}

void FighterType::Wait()
{
    Stop();
    if (IsReady())
        fighter.stateType = PlayStateType::charge;
}

bool FighterType::IsAtPortal() const
{
    return !army.side.isPlayer && fighter.type <= ArmyType::eArmyMaster_3 && !IsOnAttack() &&
           !army.HasHome() && fighter.GetPos().z >= maxAttackDistans;
}

void FighterType::Charge()
{
    if (IsAtPortal())
        return WalkToPlace();
    BattleTarget* const prey = Prey();
    // Strictly nearer than the reach, while Attack gives up only beyond it, so somebody exactly at
    // the limit doesn't flip between the two states.
    if (prey && DistanceTo(*prey) < Reach(*prey) && !HoldsFire(*prey))
        return Engage(*prey);
    // Prey behind the front line isn't followed; he falls through to his place at the front, or
    // home if he isn't on the attack.
    if (prey && !IsBeyondFront(*prey))
        return WalkTo(Approach(*prey));
    if (!IsOnAttack())
        return WalkToPlace();
    WalkTo(FrontPlace());
    if (fighter.GetAgent().arrived())
        fighter.stateType = PlayStateType::sit;
}

bool FighterType::HoldsFire(const BattleTarget& prey) const
{
    const Side& side = army.side;
    // While a fence is among his targets he doesn't engage his foe before he has come as deep as
    // firstStrike, and Charge walks him on instead.
    return side.firstStrike && fighter.fence && &prey == fighter.foe.get() &&
           side.depth(fighter.GetPos().z) < side.depth(*side.firstStrike);
}

vec3 FighterType::Approach(const BattleTarget& prey) const
{
    // Full fanning at 4 or more beyond the reach, none within it. With a reach of 1 and a distance
    // of 3 the part is 0.5; a home place at x 2 then shifts him by 1.6, so prey at x 3 gives 4.6,
    // held to 3.8.
    const float part = std::clamp((DistanceTo(prey) - Reach(prey)) / abreast, 0.0f, 1.0f);
    vec3 place = prey.GetPos();
    place.x = std::clamp(place.x + fan * part * fighter.mEndPos().x, -fieldEdge, fieldEdge);
    return place;
}

vec3 FighterType::FrontPlace() const
{
    // The whole-number division makes rows of ten, one unit apart: indices 0 to 9 stand on the
    // front line, and index 23 stands 2 behind it. Across the field he keeps the x of his own
    // place.
    const float z = army.front - army.side.forward * float(fighter.SetIdex() / ranksAtFront);
    return {fighter.mEndPos().x, 0, z};
}

float FighterType::BeyondFront() const
{
    return FrontPlace().z + army.side.forward * armLength;
}

bool FighterType::IsBeyondFront(const BattleTarget& prey) const
{
    // The girth is taken off so that the near edge of the prey counts and not its middle. While
    // the foe has a home, nothing is beyond the front.
    return IsOnAttack() && !army.Foe().HasHome() &&
           army.side.depth(prey.GetPos().z) - prey.girth >= army.side.depth(BeyondFront());
}

float FighterType::RestYaw() const
{
    // Ambushers with odd and even indices face opposite ways across the field.
    if (fighter.IsAmbusher())
        return fighter.SetIdex() % 2 ? 90.0f : -90.0f;
    return army.side.yaw();
}

void FighterType::Sit()
{
    // Sets again what FollowOrders clears when he is called back.
    IsBreak = true;
    const BattleTarget* const prey = Prey();
    if (IsOnAttack()) {
        TurnTo(army.side.yaw());
        // He gets up for prey he may walk to or can already reach, or when he stands more than 2.2
        // from his place at the front.
        if ((prey && (!IsBeyondFront(*prey) || DistanceTo(*prey) < Reach(*prey))) ||
            distance(fighter.GetPos(), FrontPlace()) > offFront)
            fighter.stateType = PlayStateType::charge;
        return;
    }
    TurnTo(RestYaw());
    // His place may be taken, or a building stands there.
    Agent& agent = fighter.GetAgent();
    agent.setDestination(fighter.mEndPos());
    if (prey || (!agent.arrived() && distance(fighter.GetPos(), agent.destination()) > offPlace))
        fighter.stateType = PlayStateType::charge;
}

// --- clips

void FighterType::EventGamePlay()
{
    // Taken and cleared in one step, so a second event from the same clip finds no victim. The
    // handle is also empty if the victim is gone by now.
    const Handle<BattleTarget> target = std::exchange(struck, nullptr);
    // Its clip goes on until its next tick, whatever it was told since the last.
    const bool isSpecial = lastPlayStateType == PlayStateType::runAttack;
    // A special blow needs no victim but uses up isSpecialDue, so it lands once for each order; an
    // ordinary one needs somebody to hit.
    if (isSpecial ? !std::exchange(isSpecialDue, false) : !target)
        return;
    army.battle.Rules().Struck(fighter);
    if (isSpecial)
        StrikeSpecially();
    else
        Strike(*target);
}

void FighterType::EventEnd()
{
    Is_Attack = true;
    // While the special blow is still due he stays in its state, so the end of an earlier clip
    // doesn't cancel it.
    if (fighter.stateType == PlayStateType::runAttack && !isSpecialDue)
        fighter.stateType = PlayStateType::charge;
}

void FighterType::JifeiTui()
{
    if (fighter.Hp <= 0)
        return;
    // At once: another blow may follow before his next tick.
    fighter.stateType = lastPlayStateType = PlayStateType::charge;
    // Run will see no change, since both states were set above, so entering and posing must be
    // done here.
    EnterState();
    Pose();
}

void FighterType::Pose()
{
    const char* const clip = ClipOf(fighter.stateType);
    // Null leaves the animator as it is, while an empty name clears its bools and so ends whatever
    // clip they asked for.
    if (!clip)
        return;
    Animator& animator = fighter.GetAnimator();
    if (*clip)
        animator.setBool(clip, true);
    else
        animator.clearBools();
}

const char* FighterType::ClipOf(PlayStateType state) const
{
    switch (state) {
    case PlayStateType::charge:
        // Facing home gives Move1 and facing the enemy Move; somebody stuck doesn't walk on the
        // spot.
        return pace.isStuck ? "" : WalksBackwards() ? "Move1" : "Move";
    case PlayStateType::blowUp:
        return "JiFei";
    case PlayStateType::beatBack:
        return fighter.Knocks().IsJituiAndJifei() ? "JiFei" : "JiTui";
    case PlayStateType::win:
        return fighter.type == ArmyType::eArmySword_1     ? "Win"
               : fighter.type == ArmyType::eArmyShooter_2 ? "Win1"
                                                          : "Win2";
    case PlayStateType::graud:
    case PlayStateType::sit:
    case PlayStateType::failed:
    case PlayStateType::vertigo:
        return "";
    case PlayStateType::runAway:
        return "Move";
    case PlayStateType::silent:
        return fighter.foe ? "Move" : "";
    // Left are attack, crash, runAttack and death. BeginAttack sets the clip for an ordinary
    // attack, and subclasses can name others by overriding this.
    default:
        return nullptr;
    }
}
