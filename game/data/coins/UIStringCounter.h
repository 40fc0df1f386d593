#pragma once

#include <span>
#include <string>

enum class FormulaPurpose
{
    // What a hero card costs, and what it yields each time.
    UseConsumeByLevel = 0,
    UseEarningByLevel = 1,
    ShopUpLvCoins = 2,
    SalaryCoins = 3,
    ExpressShopCoins = 4,
    OutLineCoins = 5,
    NoEnoughCoin = 6,
    // The part of an upgrade's price that grows with the level.
    UseShopUpAgain = 7,
};

// The flavours of a build; each has its own prices.
enum class Android_TYPE
{
    velmor,
    dronvale,
};

// The hub's prices and coin rewards, the health of the player's buildings, and numbers for the digit fonts.
class UIStringCounter
{
public:
    static inline Android_TYPE _android = Android_TYPE::dronvale;

    // Prices and card earnings scale a base amount by a level. Parcels and the help for those who are out of
    // coins follow the player's current level, whatever the radix. Offline income has a factor.
    static std::string GetCoinsByFormulaPurpose(const std::string& baseCount, float radix, bool isAddBasic,
                                                FormulaPurpose formulaPurpose, float influceFactor = 1);

    // The reward for a card's level 5 x index, from 1 to 18.
    static std::string GetStrCoinsUnLock(int index);

    // The average of some amounts, in whole percent of their sum: three amounts count 33 % each.
    static std::string GetAverageStrAry(std::span<const std::string> amounts);

    // Health of a fence and of the headquarters, by the average card level.
    static int GetZhalanHP();
    static int GetShuijingHP();

    // Numbers in the letters of the digit fonts: kills by the stage of a combo, damage with its sign, and
    // crystals gained.
    static std::string GetBitMapStrByStage(const std::string& strContent, int stage);
    static std::string GetBitMapStrForDownHp(const std::string& strContent);
    static std::string GetBitMapStrForUpCoin(const std::string& strContent);
};
