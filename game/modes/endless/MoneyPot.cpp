/*
 * Works out what cleared levels are worth: a full award that grows with the level, cut by the
 * number of runs played. Fill only tells the screen what to count up; nothing is paid here.
 */
#include "game/modes/endless/MoneyPot.h"

#include <numeric>

#include "game/app/saving/StoredInt.h"
#include "game/data/PlayerDate.h"

// What the pot last rose by. A boss shows that much more.
static StoredInt zuihou{"zuihou", {.most = 1'000'000'000}};
static constexpr float bossRise = 1.1f;

float MoneyPot::IsReduceEndlessCard()
{
    const int runs = PlayerDate::mPlayEndLessCount;
    return runs >= PlayerDate::mMaxAwardPlayEndLessCount ? 0.2f
           : runs >= PlayerDate::mMaxPlayEndLessCount    ? 0.5f
                                                         : 1;
}

int64_t MoneyPot::FullAward(int level)
{
    // Level 2 is worth 185 and level 10 is worth 705.
    return level == 1 ? 80 : 65 * int64_t(level) + 55;
}

int64_t MoneyPot::GetEndLessCoinAwardByLevel(int level)
{
    return int64_t(float(FullAward(level)) * IsReduceEndlessCard());
}

std::vector<int64_t> MoneyPot::Before(EndlessLevel level)
{
    std::vector<int64_t> amounts;
    // Level 14 gives levels 11 to 13, and the first level of a decade gives an empty list.
    for (int cleared = level.FirstOfDecade(); cleared < level.number; ++cleared)
        amounts.push_back(GetEndLessCoinAwardByLevel(cleared));
    return amounts;
}

int64_t MoneyPot::SumBefore(EndlessLevel level)
{
    const std::vector<int64_t> earlier = Before(level);
    return std::accumulate(earlier.begin(), earlier.end(), int64_t(0));
}

MoneyPot::Rise MoneyPot::Fill(EndlessLevel cleared)
{
    const int64_t from = SumBefore(cleared);
    // After level 9 rose by 640, the boss shows 704, which isn't stored.
    if (cleared.IsBoss())
        return {from, int64_t(float(zuihou) * bossRise)};
    const int64_t by = GetEndLessCoinAwardByLevel(cleared.number);
    zuihou = int(by);
    return {from, by};
}
