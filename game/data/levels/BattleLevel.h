#pragma once

#include "game/data/levels/LevelAttack.h"

// The level on which a battle is fought. It is fixed when the battle is made, because the profile moves on
// while the battle still stands.
struct BattleLevel
{
    // The one that the player plays next. Throws when the table has no row for it.
    static BattleLevel Next();
    // The same for a battle of another mode, which has no row: no limits, waves or boss.
    static BattleLevel WithoutRow();

    // Seconds to win it in; 0 for no limit.
    float TimeLimit() const;

    int number = 1;
    LevelAttack row;
};
