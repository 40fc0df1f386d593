/*
 * Computes a tower's health and attack as straight lines over its level, with one flat step on the
 * way.
 */
#include "game/data/troops/JianTaLevel.h"

#include "game/data/levels/LevelIncreNumManager.h"

// From some level on, levels count for one less.
static float above(float level, float last)
{
    return level - (level >= last ? 2 : 1);
}

JianTaLevel JianTaLevel::Play(float level)
{
    if (level <= 1)
        return {};
    // Level 24 gives 23 * 300 + 1000 = 7900 health, and so does level 25, because 25 - 2 is 23 as
    // well.
    return {above(level, 25) * 300 + 1000, above(level, 25) * 25 + 80};
}

JianTaLevel JianTaLevel::Monter(float level)
{
    if (level <= 1)
        return {};
    // The enemy's attack has its flat step at level 20, five levels before his health.
    return {above(level, 25) * 260 + 800, above(level, 20) * 20 + 80};
}

float JianTaLevel::MonterLevel()
{
    return std::max(LevelIncreNumManager::Instance().GetMonsterGrader() - 1, 1.0f);
}
