#pragma once

#include "game/app/saving/Record.h"

// A boss: ape-man 0, revenant 1, fire brute 2. Their strength grows with every ten levels.
struct BossInfo
{
    int BossID = 0;
    float BossMoveSpeed = 0;
    int BossAttackRange = 0;
    // How far it sees.
    int BossAttackRayDistion = 0;

    // Any boss beyond the fourth has a token attack, and neither health nor speed.
    bool HasFormulas() const { return BossID >= 0 && BossID <= 3; }
    float mCurAttack(int level) const;
    float mCurHp(int level) const;
    float mCurAttackSpeed(int level) const { return HasFormulas() ? 1 + 0.01f * float(level) : 0; }
    // The segments of its health bar, and the heads that it counts for.
    int mCurEveryCount(int level) const;

    // The endless mode.
    float hGetBossAttack(int level) const;
    float hGetBossHP(int level) const;
    float mGetBossSpeed(int level) const { return mCurAttackSpeed(level); }

    template <class Visit> void Members(Visit visit)
    {
        visit("BossID", BossID);
        visit("BossMoveSpeed", BossMoveSpeed);
        visit("BossAttackRange", BossAttackRange);
        visit("BossAttackRayDistion", BossAttackRayDistion);
    }
};
