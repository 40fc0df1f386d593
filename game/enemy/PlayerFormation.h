#pragma once

#include "game/data/FormationType.h"

class ModeLogicBase;

// How the player's army stands on guard: in the level's formation, and otherwise against an attack or when it
// is large.
class PlayerFormation
{
public:
    explicit PlayerFormation(ModeLogicBase& battle) : battle(battle) {}

    // Each tick.
    void Run();
    void MeetAttack();

private:
    void Change(FormationType formation);

    ModeLogicBase& battle;
    // Once in a battle.
    bool wasLarge = false;
};
