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

    int DodgePercent() const override { return hedgeNum; }
    void PlayReboundDamage(Fighter& attacker, float num) override;
    void BreezeUp(int tier, int luckyNumber) override;

protected:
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

    const Habits habits;
    // The swing knocks over whom it hits.
    bool isHeavy = false;
    // Decisions since it last stood in its place, and when the next one is due, by the battle's clock.
    int crashNum = 0;
    float nextCrash = 0;

    // --- rolls of a hundred up to these are lucky; see LuckyNumber
    int hedgeNum = -1;
    int ReboundDamage = -1;
    // Share of a hit that its attacker gets back.
    float shahai = 0;
};
