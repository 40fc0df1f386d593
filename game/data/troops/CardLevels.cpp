/*
 * Keeps the levels at which cards are bought, a list for the shop and a single number for the buy
 * button, and stores both when they change. Load has to run before the shop's list is used or
 * saved, as the list otherwise stands at 1 and a save would overwrite the stored levels. The buy
 * level has an entry of its own and needs no loading here.
 */
#include "game/data/troops/CardLevels.h"

#include "game/app/saving/StoredInt.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/levelList.h"

static const char* const shopKey = "shopItemLevel";
static StoredInt buyLevel{"spawnBtnLevel", {.least = 1, .most = ArmyLevels::highest}};

// How far the shop's cards, and those of a gift's buy button, stay behind the army.
static constexpr int BeyondShopItemLevel = 3;
static constexpr int giftBuyLevelLag = 2;

void CardLevels::Load()
{
    shopItemLevelAry.fill(1);
    loadLevelList(shopKey, shopItemLevelAry);
}

void CardLevels::SetCardLevels(int armyLevel)
{
    shopItemLevelAry.fill(armyLevel);
    saveLevelList(shopKey, shopItemLevelAry);
    buyLevel = armyLevel - giftBuyLevelLag;
}

int CardLevels::spawnBtnLevel()
{
    return buyLevel;
}

void CardLevels::SetSpawnBtnLevel(int level)
{
    buyLevel = level;
}

void CardLevels::JudgeUpdateShopLevel(int kind)
{
    int& level = shopItemLevelAry.at(size_t(kind));
    // Only ever raises the level: with the army at 10, a shop level of 5 becomes 7 while one of 8
    // stays.
    level = std::max(level, ArmyLevels::Of(kind) - BeyondShopItemLevel);
    saveLevelList(shopKey, shopItemLevelAry);
}

float CardLevels::GetShopAverageLV()
{
    int sum = 0;
    for (int kind = 0; kind < ArmyLevels::UnlockedKinds(); ++kind)
        sum += ShopLevel(kind);
    return float(sum) / float(ArmyLevels::UnlockedKinds());
}

bool CardLevels::JugdeShopLowBtnLv()
{
    for (int kind = 0; kind < ArmyLevels::UnlockedKinds(); ++kind)
        if (ShopLevel(kind) <= buyLevel)
            return true;
    return false;
}
