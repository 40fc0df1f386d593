#pragma once

#include "game/data/levels/FormationType.h"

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
    void Change(FormationType shape);

    ModeLogicBase& battle;
    // It may return to the level's formation: once in each calm.
    bool IsChangeFormaThreeType = true;
    // It may lay its ambush: once in a battle.
    bool IsChangeFormaFiveType = true;
};
