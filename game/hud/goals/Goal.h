#pragma once

#include <string>

class Battle;
struct BattleLevel;

// What a battle of a numbered level asks of the player besides winning, and what it pays.
class Goal
{
public:
    // The values are those of the analytics and of the texts' keys.
    enum class Kind
    {
        // Nothing draws these three, and nothing counts for them.
        OnlyWarriors = 1,
        OnlyArchers,
        OnlyMages,

        Kills,
        Damage,
        WarriorDamage,
        Ore,
        ArcherDamage,
        MageDamage,
    };

    // For that level and the player's army.
    Goal(Kind kind, int level);
    // One that the level has the enemies for, and the player the troops.
    static Goal Draw(const BattleLevel& level);

    bool IsCounted() const { return kind >= Kind::Kills; }
    int Progress(const Battle& battle) const;
    // In the player's language: all of it, and a few words to stand above the progress.
    std::string Sentence() const;
    std::string Label() const;

    const Kind kind;
    const int target;
    const int coins;
};
