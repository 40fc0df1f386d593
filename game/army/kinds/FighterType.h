#pragma once

#include <memory>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"
#include "game/army/PlayStateType.h"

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
    // The moment in which an attack hits.
    virtual void EventGamePlay();
    // An attack is over.
    virtual void EventEnd();
    // Others of bosses and of swords.
    virtual void EventAttackEnd() {}
    virtual void StartEvent() {}
    // It has found its feet again.
    void JifeiTui();

    // Chance to avoid a hit.
    virtual int DodgePercent() const { return -1; }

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
    // It begins an attack at that target: a clip and what it needs to remember.
    virtual void BeginAttack(BattleTarget& target);
    // The attack that it began hits.
    virtual void Strike(BattleTarget&) {}
    // How near it must be to attack.
    virtual float Reach(const BattleTarget& target) const;
    // Whether it may begin another attack now; mages have to wait.
    virtual bool IsReady() const { return true; }
    // Of its attack clips.
    virtual float ClipSpeed() const;
    // The clip that goes with what it is doing; empty stands still, nothing leaves the clip as it is.
    virtual const char* ClipOf(PlayStateType state) const;

    // --- for the kinds
    bool IsOnAttack() const;
    // What it goes for: a foe, then a fence, a tower, the headquarters. Those who guard only go for foes.
    BattleTarget* Prey() const;
    float DistanceTo(const BattleTarget& target) const;
    void Stop();
    void WalkTo(engine::vec3 place);
    void LookAt(engine::vec3 place);
    // Turns a little towards that heading.
    void TurnTo(float yaw);
    void WalkToPlace();
    // Begins to attack, or waits until it may.
    void Engage();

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
    void ChooseTargets();
    void ChooseFoe();
    void ChooseFence();
    void ChooseTower();
    bool MayAimAt(const Fighter& foe) const;
    void RunState();
    void Pose();
    void Slide();
    bool WalksBackwards() const;

    // What it aimed at when it began its attack.
    engine::Handle<BattleTarget> struck;
    bool wasOnAttack = false;
    PlayStateType lastPlayStateType = PlayStateType::charge;
    float sinceFoe = 0;
    float sinceFence = 0;
};
