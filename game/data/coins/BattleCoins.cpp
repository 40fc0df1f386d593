/*
 * Works out coins from a level, a battle's length and its result. The level, less one, is raised
 * to a power that levelPower picks, and timeShare then takes off for long battles.
 */
#include "game/data/coins/BattleCoins.h"

#include <algorithm>

namespace {

float levelPower(int wonLevels)
{
    if (wonLevels <= 0 || wonLevels >= 200)
        return 1.25f;
    return wonLevels <= 30 ? 1.05f : wonLevels < 100 ? 1.15f : 1.2f;
}

float timeShare(int seconds)
{
    // The bounds have to rise, as the first that fits counts: 180 seconds pay 0.95, 181 pay 0.9.
    constexpr std::pair<int, float> shares[] = {
        {100, 1.0f}, {180, 0.95f}, {220, 0.9f}, {260, 0.85f}, {300, 0.8f}};
    for (const auto& [upTo, share] : shares)
        if (seconds <= upTo)
            return share;
    return 0.7f;
}

} // namespace

BattleCoins::BattleCoins(int firstLevel) : mBaseLevelCount(firstLevel > 30 ? 300 : 150) {}

std::string BattleCoins::mEndBoxCoinCount(int level)
{
    // The integer division makes steps of three levels: 2 to 4 give 280, 5 to 7 give 600.
    return std::to_string(int64_t(std::pow(double((level - 2) / 3 + 1), double(1.1f)) * 280));
}

int BattleCoins::mEndBaseCoinCount(int level, int seconds, bool isSucceed) const
{
    // Beyond it the sums would not fit.
    static constexpr double mostGrowth = 1e6;
    const double growth = std::min(std::pow(level - 1, levelPower(level - 1)), mostGrowth);
    const int levelCoins = int(mBaseLevelCount * growth);
    const int stateCoins = int(50 * growth);
    // At a rate of 150, level 11 and 100 seconds, a win pays two thirds of 1683 + 561, which is
    // 1496; a loss pays a fifth of 1683 - 561, which is 224.
    if (isSucceed)
        return int(float((levelCoins + stateCoins) * 2 / 3) * timeShare(seconds));
    return int(float(levelCoins - stateCoins) * timeShare(seconds) * 0.2f);
}
