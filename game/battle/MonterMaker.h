#pragma once

#include "game/army/ArmyType.h"

class Fighter;
class ModeLogicBase;

// Brings the enemy's fighters onto the battlefield, as strong as the level asks for.
class MonterMaker
{
public:
    explicit MonterMaker(ModeLogicBase& battle) : battle(battle) {}

    Fighter* MoterCreateArmy(ArmyType type);

private:
    ModeLogicBase& battle;
};
