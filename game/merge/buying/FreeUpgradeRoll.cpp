/*
 * Purchases are counted here until enough have gone by, and then a chance roll decides whether
 * this one becomes an offer. The size of the improvement is drawn separately, from odds picked by
 * the player's level.
 */
#include "game/merge/buying/FreeUpgradeRoll.h"

#include "game/app/core/Utils.h"
#include "game/data/PlayerDate.h"
#include "game/merge/UIManager.h"

static constexpr int lastLevelWithoutOffers = 5;
static constexpr float offerChance = 0.3f;

namespace {

// Of ten draws, so many add two levels and so many three; the rest add four.
struct Odds
{
    int lastPlayLevel;
    int two;
    int three;
};
constexpr Odds odds[] = {{15, 6, 4}, {30, 6, 3}, {std::numeric_limits<int>::max(), 5, 3}};

} // namespace

int FreeUpgradeRoll::DrawAddLevel()
{
    const Odds& row =
        *std::ranges::find_if(odds, [](const Odds& o) { return PlayerDate::mPlayLevel <= o.lastPlayLevel; });
    const int draw = Utils::GetRandomInt(1, 10);
    // At level 20 the second row applies: draws 1 to 6 give two levels, 7 to 9 three, and 10 four.
    // In the first row 6 + 4 covers all ten draws, so four can't come up.
    return draw <= row.two ? 2 : draw <= row.two + row.three ? 3 : 4;
}

bool FreeUpgradeRoll::JudgeShowADFree()
{
    // The count goes up before the level check, so purchases at low levels count too. With
    // IndexCoins at 5, the sixth call is the first that can roll.
    if (++clickSpawnCount <= IndexCoins || PlayerDate::mPlayLevel <= lastLevelWithoutOffers)
        return false;
    // Reset before the roll, so that a failed roll or an open panel also costs a full new wait.
    clickSpawnCount = 0;
    if (Utils::GetRandomFloat(0, 1) > offerChance || UIManager::Instance().IsShowPanelNow())
        return false;
    IndexCoins = Utils::GetRandomInt(5, 8);
    return true;
}
