#include "tools/player/career/Holdings.h"

#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"

Holdings Holdings::Now()
{
    return {.level = PlayerDate::mPlayLevel,
            .coins = Coins(),
            .stamina = VitManager::Instance().CurrentPlayerVit(),
            .cards = BoardCards::cards,
            .armies = ArmyLevels::itemMaxLevelAry,
            .buyLevel = CardLevels::spawnBtnLevel(),
            .towerLevel = PlayerDate::playjianTaLevel};
}

int64_t Holdings::Coins()
{
    return std::stoll(PlayerDate::mCoinCount) + std::stoll(PlayerDate::GetmOutCompositeCoinCount());
}

bool Holdings::Keeps(const Holdings& before) const
{
    return level == before.level && coins == before.coins && stamina >= before.stamina &&
           cards == before.cards && armies == before.armies && buyLevel == before.buyLevel &&
           towerLevel == before.towerLevel;
}

std::string Holdings::Text() const
{
    using std::to_string;
    std::string text = "level " + to_string(level) + ", " + to_string(coins) + " coins, stamina " +
                       to_string(stamina) + ", buy level " + to_string(buyLevel) + ", tower " +
                       to_string(towerLevel) + ", armies";
    for (const int army : armies)
        text += " " + to_string(army);
    text += ", cards";
    for (const BoardCard& card : cards)
        text += card.IsEmpty() ? " -" : " " + to_string(card.kind) + "_" + to_string(card.level);
    return text;
}
