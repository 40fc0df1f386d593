#pragma once

#include "game/army/ArmyType.h"

class EnemyAttacked;

// Once in a battle the enemy's headquarters calls a crowd to its rescue and shields itself meanwhile.
class CallForHelp
{
public:
    explicit CallForHelp(EnemyAttacked& director) : director(director) {}

    // Later in the battle it needs leave for it.
    void Run(bool isAllowed);

    // Of somebody who answers a call on that level, by chance.
    static ArmyType GetCallMonsterType(int level);
    // The same with fewer swords. No call asks for it yet.
    static ArmyType GetCallArmyType(int level);

private:
    bool IsEarly() const;
    bool IsInNeed(bool isAllowed) const;

    EnemyAttacked& director;
    bool hasCalled = false;
};
