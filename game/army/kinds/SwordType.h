#pragma once

#include "game/army/kinds/FighterType.h"

// Fights with a blade: a warrior or a sword monster. Those in front may run a foe down.
class SwordType : public FighterType
{
public:
    struct Habits
    {
        // Chances in ten: the first swing, the second, and blows that throw or push their victim.
        int swing;
        int backSwing;
        int throwing;
        int pushing;
        // So often in one attack of its army it thinks of running a foe down.
        int mostCrashes;
    };

    // With the habits of its side.
    explicit SwordType(Fighter& fighter);
    SwordType(Fighter& fighter, const Habits& habits);

    bool Is_crit() const override { return isCritical; }
    bool IsHurling() const override;
    bool Dodges() const override;
    void WasHit(float num, Fighter* attacker) override;
    void BreezeUp(int tier, int luckyNumber) override;
    void StartEvent() override;

protected:
    void Prepare(float SecTime) override;
    void OrdersChanged() override;
    void Sit() override;
    void Wait() override;
    void Charge() override;
    void Crash() override;
    void RunAttack() override;
    void BeginAttack(BattleTarget& target) override;
    void Strike(BattleTarget& target) override;
    void StrikeSpecially() override;
    float Reach(const BattleTarget& target) const override;
    float Sight() const override;
    float LastPrey() const override;
    const char* ClipOf(PlayStateType state) const override;
    // It has reached the foe at whom it ran.
    virtual void RunDown(Fighter& foe);

private:
    bool MayCrash();
    // For the blow that hits now.
    void RollCritical();
    float Force() const;
    void PlayReboundDamage(Fighter& attacker, float num) const;

    const Habits habits;
    // The swing knocks over whom it hits.
    bool isHeavy = false;
    bool isCritical = false;
    // It has sent a blade of air before, and no longer takes a run-up for one.
    bool IsRun_Attack = false;

    // --- running foes down
    // On attack: it may think of it, again some seconds after that time of the battle's clock, and so often
    // it has since it last stood in its place.
    bool IsCrash = true;
    float lastTime = 0;
    int crashNum = 0;
    // Out of an ambush, once.
    bool Is_cashfangshou = true;

    // --- rolls of a hundred up to these are lucky; see LuckyNumber
    int hedgeNum = 0;
    int ReboundDamage = -1;
    // Share of a hit that its attacker gets back.
    float shahai = 0;
};
