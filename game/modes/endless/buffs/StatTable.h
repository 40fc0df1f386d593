#pragma once

#include "game/army/Fighter.h"

// The buffs and events that only change the numbers with which the player's troops begin.
class StatTable
{
public:
    // For everybody who is recruited, before giants and the rage multiply it.
    static void Bless(Fighter::Strength& strength);
    // What a kind gets on top of all that, when so many miners have come on this level.
    static void Apply(ArmyType type, Fighter::Strength& strength, int minerCount);
};
