#pragma once

class EnemyAttacked;

// Once in a battle the enemy's headquarters calls a crowd to its rescue and shields itself meanwhile.
class CallForHelp
{
public:
    explicit CallForHelp(EnemyAttacked& director) : director(director) {}

    // Later in the battle it needs leave for it.
    void Run(bool isAllowed);

private:
    bool IsEarly() const;
    bool IsInNeed(bool isAllowed) const;

    EnemyAttacked& director;
    bool hasCalled = false;
};
