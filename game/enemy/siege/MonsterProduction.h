#pragma once

class ModeLogicBase;

// Buys the monsters of the level's list one after the other, as far as the enemy's gold goes.
class MonsterProduction
{
public:
    explicit MonsterProduction(ModeLogicBase& battle) : battle(battle) {}

    void Run(float SecTime);
    // Whoever is ready waits that long before he comes.
    void Hold(float seconds);
    // By the toss of a coin, a large attack gets nobody after it. No level tosses it yet.
    void GetAllTimeAttack();

private:
    void Buy();

    ModeLogicBase& battle;
    // In the level's list.
    int next = 0;
    // Until the one that was paid for arrives.
    float wait = 0;
    bool IsMonter = false;
    bool IsAllTime = false;
    bool IsInstansEnmy = true;
    // By the battle's clock.
    float isReliveWait = 0;
};
