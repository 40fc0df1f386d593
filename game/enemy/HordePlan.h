#pragma once

#include <memory>

#include "game/enemy/EnemyPlan.h"
#include "game/enemy/TimeLimit.h"

// A crowd with its leaders, or a boss, and nobody after them. Who beats them has won.
class HordePlan : public EnemyPlan
{
public:
    using EnemyPlan::EnemyPlan;

    GameHint Introduction() const override;
    void StartGame() override;
    void Run(float SecTime) override;
    void Open() override;
    void EnemyInto() override;
    bool ReliveGame() override;

private:
    void BringCrowd();
    void BringBoss();

    // Everybody is there.
    bool isComplete = false;
    // Only some bosses have one.
    std::unique_ptr<TimeLimit> limit;
};
