#pragma once

#include "game/enemy/AttackCycle.h"
#include "game/enemy/CallForHelp.h"
#include "game/enemy/EnemyPlan.h"
#include "game/enemy/MinerQuota.h"
#include "game/enemy/MonsterProduction.h"
#include "game/enemy/StrikeRaids.h"
#include "game/enemy/TimeLimit.h"

// The enemy has a headquarters of his own. He earns and spends his gold, and comes in raids and offensives.
class SiegePlan : public EnemyPlan
{
public:
    explicit SiegePlan(EnemyAttacked& director);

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
