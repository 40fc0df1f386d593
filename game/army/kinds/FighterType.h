#pragma once

#include <memory>
#include <string>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"
#include "game/army/PlayStateType.h"
#include "game/army/kinds/Pace.h"
#include "game/army/kinds/TargetChoice.h"

class Army;
class BattleTarget;
class Fighter;

// How a fighter behaves. What all kinds on both sides have in common is here: the tick, the orders of the
// army, the choice of targets, the way to them and back to the formation. A kind holds only what makes it
// different.
//
// An army attacks or guards, and a fighter does something; each doing has one function, which the kinds may
// replace. The strikes themselves hang on the events of the clips.
class FighterType : public engine::Tracked
{
public:
    explicit FighterType(Fighter& fighter);
    virtual ~FighterType() = default;

    // Once, when its fighter comes to life.
    virtual void Start() {}
    void Run(float SecTime);

    // --- events of the clips
    // A swing begins.
    virtual void StartEvent() {}
    // The moment in which an attack hits.
    virtual void EventGamePlay();
    // An attack is over.
    virtual void EventEnd();
    // A boss's blow comes down on fences.
    virtual void EventAttackEnd() {}
    // It has found its feet again.
    void JifeiTui();

    // --- what is done to it
    // Its next attack is the special one, and nothing keeps it from that.
    void OrderSpecial() { isSpecialDue = true; }
    bool Is_Special() const { return isSpecialDue || lastPlayStateType == PlayStateType::runAttack; }
    // Stun, fear or silence, for so many seconds.
    void Afflict(PlayStateType state, float seconds);
    // It walks that many times as fast. Swords, shooters and mages only until they do something else.
    void Hasten(float factor);
    float MoveSpeed() const;
    // Enough of its kind are there for that tier of the lucky number, or none.
    virtual void BreezeUp(int /*tier*/, int /*luckyNumber*/) {}

    // --- its hits
    virtual bool Is_crit() const { return false; }
    // Whom it kills now flies through the air.
    virtual bool IsHurling() const { return false; }

    // --- hits on it
    virtual bool Dodges() const { return false; }
    // Share of the damage that reaches it.
    virtual float Injury() const { return 1; }
    // No blow or blast takes it off its feet.
    virtual bool StandsFirm() const { return Is_Special(); }
    virtual void WasHit(float /*num*/, Fighter* /*attacker*/) {}
    // It has fallen, and leaves its army now.
    virtual void PlayDead() {}
    virtual const char* DeathSound() const { return "soure_xiaorendead"; }

protected:
    // --- one for each thing that it can be doing; the defaults are those of somebody who fights
    virtual void Attack();
    virtual void Wait();
    virtual void Sit();
    virtual void Charge();
    virtual void Crash() {}
    virtual void RunAttack() {}

    // Every tick, before it does anything.
    virtual void Prepare(float) {}
    // It goes from guarding to attacking, or back.
    virtual void OrdersChanged() {}
    // Its prey is within reach: it begins to attack, or waits until it may.
    virtual void Engage(const BattleTarget& prey);
    virtual void Face(const BattleTarget& target);
    // It begins an attack at that target: a clip and what it needs to remember.
    virtual void BeginAttack(BattleTarget& target);
    // The attack that it began hits.
    virtual void Strike(BattleTarget&) {}
    // Its special attack hits.
    virtual void StrikeSpecially() {}
    // How near it must be to attack.
    virtual float Reach(const BattleTarget& target) const;
    // How far it notices foes, and the line behind which it leaves them alone.
    virtual float Sight() const;
    virtual float LastPrey() const;
    // Whether it may begin another attack now; mages have to wait.
    virtual bool IsReady() const { return true; }
    // Of the clip that it is in.
    virtual float ClipSpeed() const;
    // The clip that goes with what it is doing; empty stands still, nothing leaves the clip as it is.
    virtual const char* ClipOf(PlayStateType state) const;

    // Whether it cares for its army's orders at all.
    bool Obeys() const;
    // Whether it goes for whatever the foe has, or guards its place.
    virtual bool IsOnAttack() const;
    // Whether it takes on a foe at all; not while it hurries home.
    virtual bool MayChase() const { return IsOnAttack() || (IsBreak && IsInOwnHalf()); }

    // --- for the kinds
    // What it goes for: a foe, then a fence, a cart, a tower, the headquarters. Those who guard only go for
    // foes.
    BattleTarget* Prey() const;
    float DistanceTo(const BattleTarget& target) const;
    void Stop();
    void WalkTo(engine::vec3 place);
    void LookAt(engine::vec3 place);
    engine::quat HeadingTo(engine::vec3 place) const;
    // Turns a little towards that heading.
    void TurnTo(float yaw);
    void WalkToPlace();
    bool IsInOwnHalf() const;
    bool SeesFoe() const { return targets.SeesFoe(); }
    // The name of a shot or a spell that looks stronger with every ten grades, from its first look to its
    // last.
    std::string Graded(const char* name, int first, int last) const;
    // Where it waits when there is no headquarters to storm; nobody is particular about his place there.
    engine::vec3 FrontPlace() const;
    // Along z: who stands there or beyond is out of reach of a sword at the front.
    float BeyondFront() const;
    static constexpr float armLength = 1;

    Fighter& fighter;
    Army& army;

    // Ready to begin another attack: the last one is over.
    bool Is_Attack = true;
    // May leave its place to chase a foe while its army guards.
    bool IsBreak = true;
    // Seconds of this tick.
    float delta = 0;

private:
    void FollowOrders();
    void EnterState();
    void RunState();
    void EndHaste();
    // Where it looks in its place.
    float RestYaw() const;
    // The way to its prey, with room for those beside it.
    engine::vec3 Approach(const BattleTarget& prey) const;
    // Whether that target has to come nearer, since the front is as far as it may go.
    bool IsBeyondFront(const BattleTarget& prey) const;
    // A guarding monster who has just come, where there is no headquarters, goes to his place first.
    bool IsAtPortal() const;
    bool HoldsFire(const BattleTarget& prey) const;
    void Pose();
    void Slide();
    void Suffer();
    bool WalksBackwards() const;

    TargetChoice targets;
    // What it aimed at when it began its attack.
    engine::Handle<BattleTarget> struck;
    // A leader begins its first fight with its special attack.
    bool hasFought = false;
    // Its special attack is still to hit.
    bool isSpecialDue = false;
    bool wasOnAttack = false;
    float haste = 1;
    // By the battle's clock.
    float afflictedUntil = 0;
    Pace pace;
    PlayStateType lastPlayStateType = PlayStateType::charge;
};
