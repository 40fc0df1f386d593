#pragma once

class Army;

// What orders don't decide: some run from a fight that goes badly or hurry home, one tries his special
// attack, another one says something.
class ArmyMoods
{
public:
    explicit ArmyMoods(Army& army);

    // Each tick, after everybody has acted.
    void Run();

private:
    void FollowOrders();
    void RunAway();
    void SpecialAttack();
    void Speak();

    Army& army;
    bool wasAttacking = false;
    // Nobody of this attack has run away yet.
    bool Is_RunAway = false;

    // When it may happen next, by the battle's clock.
    float RandomRunAwayTime = 0;
    float SpecialRandom;
    float AudioRandomTime;
};
