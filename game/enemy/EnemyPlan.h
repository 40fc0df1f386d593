#pragma once

class Army;
class EnemyAttacked;
class ModeLogicBase;

// How the enemy fights on the levels of one kind.
class EnemyPlan
{
public:
    explicit EnemyPlan(EnemyAttacked& director);
    virtual ~EnemyPlan() = default;

    // Whoever is there from the beginning.
    virtual void StartGame() {}
    // Each tick of the battle.
    virtual void Run(float SecTime) = 0;
    // The enemy may attack from now on: the opening wait is over, or the pause after a relive.
    virtual void EnemyInto() = 0;
    // Whether he falls back when the player goes on after a defeat.
    virtual bool ReliveGame() { return true; }

protected:
    EnemyAttacked& director;
    ModeLogicBase& battle;
    Army& monsters;
    Army& player;
};
