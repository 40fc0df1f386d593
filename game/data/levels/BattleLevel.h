#pragma once

#include "game/data/levels/LevelAttack.h"
#include "game/data/levels/LevelKind.h"

// The kind of monster that a letter of the tables stands for: sword 0, shooter 1, mage 2.
constexpr int monsterOf(char letter)
{
    return letter == 'S' ? 0 : letter == 'A' ? 1 : 2;
}

// The level on which a battle is fought. It is fixed when the battle is made, because the profile moves on
// while the battle still stands.
struct BattleLevel
{
    // The one that the player plays next. Throws when the table has no row for it.
    static BattleLevel Next();
    // The same for a battle of another mode, which has no row: no limits, waves or boss.
    static BattleLevel WithoutRow();

    const LevelKind& Kind() const { return LevelKind::Of(row.type); }
    // Seconds to win it in; 0 for no limit.
    float TimeLimit() const;
    // The kind of the monster that is bought at that place of the list.
    int GetLevelAtkTypeByIndex(int index) const;
    // How many will come. A headquarters goes on sending them.
    int CountEnemies() const;

    int number = 1;
    LevelAttack row;
};
