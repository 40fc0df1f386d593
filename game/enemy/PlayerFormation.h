#pragma once

class ModeLogicBase;

// How the player's army stands on guard: in the level's formation, and otherwise against an attack or when it
// is large.
class PlayerFormation
{
public:
    explicit PlayerFormation(ModeLogicBase& battle) : battle(battle) {}

    // Each tick.
    void Run();
    // The enemy is about to come.
    void MeetAttack();

private:
    ModeLogicBase& battle;
    // An attack was announced that hasn't begun yet.
    bool isExpecting = false;
    // Once in a battle.
    bool wasLarge = false;
};
