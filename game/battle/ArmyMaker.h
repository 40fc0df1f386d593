#pragma once

#include "game/army/ArmyType.h"

class Fighter;
class ModeLogicBase;

// Brings the player's fighters onto the battlefield.
class ArmyMaker
{
public:
    explicit ArmyMaker(ModeLogicBase& battle) : battle(battle) {}

    // A recruit, behind the lines. Nothing once the battle is decided.
    Fighter* CreateArmy(ArmyType type);

private:
    ModeLogicBase& battle;
};
