#pragma once

#include "game/army/bosses/BossType.h"

// A boss who guards a place, whatever his army does, and fights only those who come near. He takes his time
// between two blows.
class PostGuardian : public BossType
{
public:
    // Seconds between two blows, and the same after the rampage; the clip of his show.
    PostGuardian(Fighter& fighter, float coolingTime, float fasterCooling, const char* show);

    void Start() override;
    void EventEnd() override;
    void EventAttackEnd() override;

protected:
    bool IsOnAttack() const override { return false; }
    // Nobody keeps him from his post at first.
    bool MayChase() const override { return IsBreak; }
    // Whoever can't be seen from his post is none of his business.
    float LastPrey() const override;
    bool IsReady() const override;
    void Wait() override;
    void BeginAttack(BattleTarget& target) override;
    void Show() override;
    int DrawIdleSeconds() const override;
    void BaoZou() override;

private:
    float coolingTime;
    const float fasterCooling;
    const char* const show;
    // By the battle's clock.
    float startAttackTime = 0;
    // He waits for his next blow where he stands, not at his post.
    bool holdsGround = false;
};
