#pragma once

#include "game/army/stage/GameHint.h"

class Army;
class EnemyAttacked;
class ModeLogicBase;

// How the enemy fights on the levels of one kind.
class EnemyPlan
{
public:
    explicit EnemyPlan(EnemyAttacked& director);
    virtual ~EnemyPlan() = default;

    // The banner that tells the player what he is up against.
    virtual GameHint Introduction() const = 0;
    // Whoever is there from the beginning.
    virtual void StartGame() {}
    // Each tick of the battle.
    virtual void Run(float SecTime) = 0;
    // The opening wait is over.
    virtual void Open() { EnemyInto(); }
    // The enemy attacks from now on: at the opening, and when the pause after a relive is over.
    virtual void EnemyInto() = 0;
    // Whether he falls back when the player goes on after a defeat.
    virtual bool ReliveGame() { return true; }

protected:
    EnemyAttacked& director;
    ModeLogicBase& battle;
    Army& monsters;
    Army& player;
};
