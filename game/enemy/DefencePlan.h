#pragma once

#include "game/enemy/EnemyPlan.h"

// Waves out of a portal, one after the other. The level is won when the last one is beaten.
class DefencePlan : public EnemyPlan
{
public:
    using EnemyPlan::EnemyPlan;

    GameHint Introduction() const override { return GameHint::eDenfenPlayIntrod; }
    void Run(float SecTime) override;
    void EnemyInto() override;
    bool ReliveGame() override { return false; }

private:
    void SendWave();
    float PauseBefore(int waveSize) const;
    void Remind();

    // The next wave.
    int DefenseIndex = 0;
    bool isOnItsWay = false;
    // A wave had shooters in it; the player was at the portal; he was reminded.
    bool IsShoter = false;
    bool IsDistance = false;
    bool IsDefReminder = false;
};
