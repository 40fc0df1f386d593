#pragma once

#include "game/army/stage/BattleRules.h"
#include "game/modes/endless/buffs/MageBuffs.h"
#include "game/modes/endless/buffs/MinerBuffs.h"
#include "game/modes/endless/buffs/WarriorBuffs.h"

class ModeLogicBase;

// What the buffs of an endless run do in a fight. Each kind of troops has its own; this says when they act.
class BuffRules : public BattleRules
{
public:
    explicit BuffRules(ModeLogicBase& battle);

    // Before the army of a level is made.
    void NextLevel();
    // Each tick: how far the army goes, and where it waits while no monster is there.
    void Lead(float lookout);

    void Strengthen(Fighter& fighter, Fighter::Strength& strength) override;
    void Joined(Fighter& fighter) override;
    void Tick(Fighter& fighter, float SecTime) override;
    void Struck(Fighter& fighter) override;
    bool MayCrash(const Fighter& fighter) const override;
    void Summon(Fighter& mage) override;
    void Fell(Fighter& fighter) override;

    bool IsSpared(Fighter& victim) override;
    float BeforeHit(Fighter& victim, float num, Fighter* attacker) override;
    void AfterHit(Fighter& victim, float num, Fighter* attacker) override;
    float BombHarm(const Fighter& bomber, const Fighter& victim) const override;

private:
    void Mutate(Fighter& fighter, Fighter::Strength& strength) const;

    ModeLogicBase& battle;
    float front = 0;
    WarriorBuffs warriors;
    MageBuffs mages;
    MinerBuffs miners;
};
