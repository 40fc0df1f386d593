#pragma once

#include "game/enemy/EnemyPlan.h"
#include "game/enemy/TimeLimit.h"
#include "game/enemy/siege/AttackCycle.h"
#include "game/enemy/siege/CallForHelp.h"
#include "game/enemy/siege/MinerQuota.h"
#include "game/enemy/siege/MonsterProduction.h"
#include "game/enemy/siege/StrikeRaids.h"

// The enemy has a headquarters of his own. He earns and spends his gold, and comes in raids and offensives.
class SiegePlan : public EnemyPlan
{
public:
    explicit SiegePlan(EnemyAttacked& director);

    GameHint Introduction() const override { return GameHint::eNomalPlayIntrod; }
    void StartGame() override;
    void Run(float SecTime) override;
    void Open() override;
    void EnemyInto() override;
    bool ReliveGame() override;

private:
    // A battle takes too long.
    void Escalate();
    // Chances that nobody misses, whatever the cycle says.
    bool MustAttack() const;

    MinerQuota quota;
    AttackCycle cycle;
    CallForHelp help;
    StrikeRaids raids;
    TimeLimit limit;
    MonsterProduction production;
};
