#pragma once

#include <memory>

#include "game/army/ArmyStateType.h"
#include "game/enemy/LevelHints.h"
#include "game/enemy/PlayerFormation.h"

class Army;
class EnemyPlan;
class ModeLogicBase;

// The enemy's commander. How he leads his army depends on the level: each kind of level has its EnemyPlan.
class EnemyAttacked
{
public:
    explicit EnemyAttacked(ModeLogicBase& battle);
    ~EnemyAttacked();

    // The battlefield is set up: whoever is there from the beginning comes.
    void StartGame();
    // Each tick, after all fighters.
    void TimeCallMethond(float SecTime);
    // The player goes on after a defeat, and the enemy gives him time for it.
    void ReliveGame();
    // He falls back after so many seconds, and soon begins anew. Nothing asks for that yet.
    void DelaySecEvent(float sec);

    // --- for the plans
    // Neither before the opening wait is over nor right after a relive.
    bool MayAttack() const { return hasOpened && !IsRelive; }
    // To attack only when it may.
    void Order(ArmyStateType state);
    // An attack is coming: the player's guards form up against it.
    void Expect();
    // It has begun: the player is warned.
    void Announce();
    // A player who is at the headquarters already needs no warning.
    void SkipAnnouncement();
    // Somebody has a foe.
    bool IsBreak() const;

    ModeLogicBase& battle;
    Army& monsters;
    Army& player;

private:
    std::unique_ptr<EnemyPlan> plan;
    LevelHints hints;
    PlayerFormation formation;
    // Until the first offensive: half of what the later ones take.
    float mAttackWaiteTime = 0;
    // That wait is over.
    bool hasOpened = false;
    // Nobody attacks for a while.
    bool IsRelive = false;
    // A DelaySecEvent is under way.
    bool IsStart = false;
};
