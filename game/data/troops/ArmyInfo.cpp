/*
 * Works out the strength of troops and monsters from their kind and level. Normal battles add a
 * power of the level to a linear share, while the endless mode uses straight lines for the
 * player's troops and multiplies them by CountPercent for the enemies. Each formula first asks
 * HasFormulas, because the ID then serves as an index into the small tables above. Miners leave
 * the attack functions before the tables are used, since those have rows for the three fighters
 * alone.
 */
#include "game/data/troops/ArmyInfo.h"

#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"

namespace {

constexpr int miner = 3;

// A share for each level and a power of the level.
struct Growth
{
    float share;
    double power;

    // A warrior of level 10 attacks with 45 * 10 + 10^1.5, about 481.6.
    float at(float level, double base) const { return float(share * level + std::pow(base, power)); }
};

constexpr Growth attacks[] = {{45, 1.5}, {45, 1.75}, {25, 1.65}};
constexpr Growth healths[] = {{400, 2.15}, {200, 2.15}, {100, 2}, {150, 2}};

// Monsters below a level.
struct MonsterAttacks
{
    float below;
    Growth kinds[3];
};

constexpr MonsterAttacks monsterAttacks[] = {
    {15, {{45, 1.5}, {45, 1.75}, {29, 1.65}}}, {25, {{42, 1.5}, {42, 1.75}, {28, 1.75}}},
    {35, {{40, 1.5}, {40, 1.75}, {27, 1.75}}}, {50, {{37, 1.5}, {38, 1.75}, {26, 1.75}}},
    {70, {{36, 1.5}, {36, 1.75}, {26, 1.75}}},
};
constexpr Growth topMonsterAttacks[] = {{35, 1.5}, {35, 1.75}, {25, 1.65}};

// Weakened monsters may be below level 1.
double levelsAboveFirst(float level)
{
    // A negative base with a fractional power would give NaN, so the base stops at 0.
    return std::max(double(level) - 1, 0.0);
}

float minerLoad(float level)
{
    return std::nearbyint(level + 30);
}

// The endless monsters' share of the player's strength: by the last digit of the endless level, for troops
// that have outgrown the level and others, in odd and even decades. The battles since the last beaten boss
// lower most shares.
struct Share
{
    float value;
    bool isFixed = false;
};

constexpr Share shares[PlayerDate::endlessDecade][6] = {
    {{0.9f}, {1.0f}, {1.1f}, {1.15f}, {1.0f}, {1.05f}},
    {{0.9f}, {1.0f}, {1.1f}, {1.15f}, {1.0f}, {1.05f}},
    {{1.1f}, {1.2f}, {1.3f}, {1.15f}, {1.3f}, {1.15f}},
    {{1.2f}, {1.25f}, {1.35f}, {1.2f}, {1.1f}, {1.25f}},
    {{1.3f}, {1.35f}, {1.4f}, {1.4f}, {1.4f}, {1.35f}},
    {{1.3f}, {1.35f}, {1.4f}, {1.4f}, {1.4f}, {1.35f}},
    {{1.35f}, {1.4f}, {1.45f}, {1.5f}, {1.15f}, {1.6f}},
    {{1.0f, true}, {1.1f, true}, {1.2f, true}, {1.0f, true}, {1.55f}, {1.1f, true}},
    {{1.4f}, {1.45f}, {1.5f}, {1.55f}, {1.25f, true}, {1.55f}},
    {{1.0f}, {1.05f}, {1.1f}, {1.2f}, {1.25f}, {1.3f}},
};

float firstShares(int endlessLevel)
{
    constexpr float byLevel[] = {0.7f, 0.7f, 0.9f, 0.95f, 1.1f, 1.1f, 1.1f, 1.25f, 1.25f, 1.25f, 1.25f};
    // Holds levels 0 to 10; a negative level takes the first share. A higher one would read past
    // the end, so the caller has to branch off before.
    return byLevel[std::max(endlessLevel, 0)];
}

float reliefAfterBattles()
{
    const int battles = Settings::get().getInt("EndlessDefeat");
    const float relief = battles <= 0 ? 0 : battles == 1 ? 0.15f : 0.25f;
    // Every call stores the relief, so CountPercent changes the settings although it is const.
    Settings::get().set("EndlessBasePrcent", relief);
    return relief;
}

} // namespace

float ArmyInfo::Level() const
{
    return float(ArmyLevels::InBattle(ID));
}

float ArmyInfo::mCurAttack(float level) const
{
    if (!HasFormulas())
        return 0;
    if (ID == miner)
        return minerLoad(level);
    // The board counts the miner as 0, which puts each fighter one place higher there than in
    // battle.
    return attacks[ID].at(level, level) + float(BoardCards::AttackBonus(ID + 1));
}

float ArmyInfo::mCurHp(float level) const
{
    if (!HasFormulas())
        return 0;
    return healths[ID].at(level, level);
}

float ArmyInfo::mCurAttackSpeed(float level) const
{
    if (!HasFormulas())
        return 0;
    if (ID == miner)
        return std::min(float(std::pow(level / 30, 0.9)) + 0.8f, 2.3f);
    // Until the lesson is over, all fighters have the same speed; miners have already returned
    // above.
    if (PlayerDate::mPlayLevel < TutorialProgress::firstAfterLesson)
        return 2;

    switch (ID) {
    case 0:
        return std::min(float(std::pow(level / 30, 0.4)) + 1.15f, 2.5f);
    case 1:
        return std::min(float(std::pow(level / 50, 0.35)) + 1.2f, 2.1f);
    // Here less is faster: level 25 gives 4 - 1 = 3 seconds, and high levels stop at 2.4.
    default:
        // Seconds between two spells.
        return std::max(4 - float(std::pow(level / 25, 0.8)), 2.4f);
    }
}

float ArmyInfo::mCurMonsterAttack(float level) const
{
    if (!HasFormulas())
        return 0;
    if (ID == miner)
        return minerLoad(level);
    // The first band above the level counts, so the bands must stay in ascending order. Level 15
    // already belongs to the one below 25.
    for (const MonsterAttacks& band : monsterAttacks)
        if (level < band.below)
            return band.kinds[ID].at(level, levelsAboveFirst(level));
    // From level 70 on, the power is taken of the level itself, no longer of the level less one.
    return topMonsterAttacks[ID].at(level, level);
}

float ArmyInfo::mCurMonsterHp(float level) const
{
    if (!HasFormulas())
        return 0;
    switch (ID) {
    case 0:
        return Growth{350, 2.15}.at(level, levelsAboveFirst(level));
    case 1:
        return Growth{180, 2.15}.at(level, levelsAboveFirst(level));
    case 2:
        return Growth{80, 2}.at(level, level);
    default:
        return Growth{150, 2}.at(level, level);
    }
}

float ArmyInfo::hGetArmyAttack(float level) const
{
    if (!HasFormulas())
        return 0;
    switch (ID) {
    case 0:
        return 20 * (level - 1) + 150;
    case 1:
        return 22.5f * (level - 1) + 250;
    case 2:
        return 20 * (level - 1) + 100;
    default:
        return std::nearbyint(level - 1 + 25);
    }
}

float ArmyInfo::hGetArmyHP(float level) const
{
    if (!HasFormulas())
        return 0;
    constexpr float shareOf[] = {26.5f, 24.5f, 25, 24.5f};
    constexpr float baseOf[] = {1000, 1200, 1200, 1000};
    // A warrior of level 11 has 26.5 * 10 + 1000 = 1265.
    return shareOf[ID] * (level - 1) + baseOf[ID];
}

float ArmyInfo::CountPercent() const
{
    if (!HasFormulas())
        return 0;
    const int level = PlayerDate::mEndLessPlayLevel;
    // Comes before the early return so that the setting is refreshed on the first levels too,
    // where the relief itself isn't used.
    const float relief = reliefAfterBattles();
    if (level <= PlayerDate::endlessDecade)
        return firstShares(level);

    // Group 0 is for levels up to 30 with troops from level 11, group 1 for 31 to 50 with troops
    // from level 31, and group 2 for the rest.
    const int group = level <= 30 && Level() >= 11 ? 0 : level > 30 && level <= 50 && Level() >= 31 ? 1 : 2;
    const bool isEvenDecade = level / PlayerDate::endlessDecade % 2 == 0;
    // Each group has two columns, odd decades first. With decades of 10, level 24 and troops of
    // level 12 take row 4, column 1: 1.35, or 1.2 after one battle.
    const Share share = shares[level % PlayerDate::endlessDecade][2 * group + isEvenDecade];
    return share.isFixed ? share.value : share.value - relief;
}
