#pragma once

#include "game/app/saving/Record.h"

// A kind of troops or monsters. Its strength follows from its level; every other value is in the tables.
// The kinds are warrior 0, archer 1, mage 2 and miner 3.
struct ArmyInfo
{
    int ID = 0;
    // In battle gold.
    int Price = 0;
    // Seconds until one is ready.
    float MaskTime = 0;
    // Heads that it counts for in the army.
    int CreatHaveCount = 0;
    // How many foes may be after it at once.
    int TargetCount = 0;
    float MoveSpeed = 0;
    float AttackRange = 0;
    // How far it sees.
    float AttackRayDistance = 0;

    // The recruit button that makes it.
    int UIIndex = 0;

    // Any other kind than those four has a strength of 0.
    bool HasFormulas() const { return ID >= 0 && ID <= 3; }
    // Of the player's troops of this kind.
    float Level() const;

    // The player's troops. A miner's attack is what each of its blows brings home.
    float mCurAttack(float level) const;
    float mCurHp(float level) const;
    float mCurAttackSpeed(float level) const;

    float mCurMonsterAttack(float level) const;
    float mCurMonsterHp(float level) const;
    float mCurMonsterAttackSpeed(float level) const { return mCurAttackSpeed(level); }

    // The endless mode, where monsters are a share of the player's troops.
    float hGetArmyAttack(float level) const;
    float hGetArmyHP(float level) const;
    float hGetArmySpeed(float level) const { return mCurAttackSpeed(level); }
    float hGetEnemyAttack(float level) const { return hGetArmyAttack(level) * CountPercent(); }
    float hGetEnemyHP(float level) const { return hGetArmyHP(level) * CountPercent(); }
    float hGetEnemySpeed(float level) const { return hGetArmySpeed(level) * CountPercent(); }
    float CountPercent() const;

    template <class Visit> void Members(Visit visit)
    {
        visit("ID", ID);
        visit("Price", Price);
        visit("MaskTime", MaskTime);
        visit("CreatHaveCount", CreatHaveCount);
        visit("TargetCount", TargetCount);
        visit("MoveSpeed", MoveSpeed);
        visit("AttackRange", AttackRange);
        visit("AttackRayDistance", AttackRayDistance);
    }
};
