#pragma once

#include <array>

// The levels at which new cards are sold: by the board's buy button, and by the shop for each kind.
class CardLevels
{
public:
    static void Load();
    // For a player whose army was set to that level at once.
    static void SetCardLevels(int armyLevel);

    static int spawnBtnLevel();
    static void SetSpawnBtnLevel(int level);

    static int ShopLevel(int kind) { return shopItemLevelAry.at(size_t(kind)); }
    // Lets the shop's cards follow an army that has left them far behind.
    static void JudgeUpdateShopLevel(int kind);

    // Of the kinds that are unlocked.
    static float GetShopAverageLV();
    // The buy button is as good as the shop for one of them.
    static bool JugdeShopLowBtnLv();

private:
    static inline std::array<int, 4> shopItemLevelAry{1, 1, 1, 1};
};
