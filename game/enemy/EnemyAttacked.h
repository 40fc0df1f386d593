#pragma once

class ModeLogicBase;

// The enemy's commander. It decides when the monsters raid, attack and fall back, and calls for help.
class EnemyAttacked
{
public:
    explicit EnemyAttacked(ModeLogicBase& battle) : battle(battle) {}

    // The opening wait of the level is over.
    void EnemyInto();
    // Each tick, after all fighters.
    void TimeCallMethond(float SecTime);

private:
    ModeLogicBase& battle;
    // A cycle of attacks has begun.
    bool IsStartAttack = false;
};
