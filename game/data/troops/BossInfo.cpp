/*
 * Computes a boss's attack, health and segments from the full tens of its level, so levels 10 to
 * 19 give the same results wherever the formulas apply. Endless battles have formulas of their
 * own.
 */
#include "game/data/troops/BossInfo.h"

namespace {

// 10 to the power of 1.2.
constexpr double tenToThe12 = 15.8489336647576;
constexpr int tokenAttack = 100;

int decade(int level)
{
    return level / 10;
}

} // namespace

float BossInfo::mCurAttack(int level) const
{
    if (!HasFormulas())
        return float(level + tokenAttack);
    // Levels 10 to 19 give 800 + 1800 = 2600.
    return float(std::trunc(800 * decade(level) + 1800 * std::pow(decade(level), 1.2)));
}

float BossInfo::mCurHp(int level) const
{
    if (!HasFormulas())
        return 0;
    return float(std::trunc(56400 * std::pow(decade(level), 1.5) + 20000));
}

int BossInfo::mCurEveryCount(int level) const
{
    return int(std::pow(decade(level), 0.75) + 4);
}

float BossInfo::hGetBossAttack(int level) const
{
    if (!HasFormulas())
        return float(level + tokenAttack);
    // Cut before the factor 10, so the result is a multiple of ten: one decade gives 85.58, then
    // 85, then 850.
    return float(std::trunc(decade(level) * 1.2 / tenToThe12 * 470 + 50) * 10);
}

float BossInfo::hGetBossHP(int level) const
{
    if (!HasFormulas())
        return 0;
    return float(std::trunc(decade(level) * 1.5 * 56400 / tenToThe12) * 10);
}
