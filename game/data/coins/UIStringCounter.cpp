/*
 * Turns levels into coin amounts, building health and digit-font texts. Card and upgrade prices
 * pick a power from a table by level, and scaled applies it to the base amount as a whole
 * percentage, so that the base can stay a text of any length. The other rewards are worked out as
 * floats and cut to whole coins by whole. GetCoinsByFormulaPurpose chooses between these ways;
 * _android decides which tables and parcel formula apply, so it has to be set before prices are
 * asked for.
 */
#include "game/data/coins/UIStringCounter.h"

#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"

namespace {

// The power that counts up to a level.
struct Growth
{
    float upTo;
    float power;
};

// Closes each price table, so that the search in price finds a row for a level above all the other
// bounds. Without such a row it would read past the end.
constexpr float endless = std::numeric_limits<float>::infinity();

// The first row whose upTo is not below the level counts, so the rows have to rise. Level 3 takes
// 0.8, an average of 3.5 already takes 1.6.
constexpr Growth cardPrices[] = {{3, 0.8f},   {10, 1.6f}, {25, 1.75f},     {30, 1.85f},
                                 {35, 1.95f}, {45, 2.1f}, {endless, 2.25f}};

// Level 47 is a little cheaper than level 46.
constexpr Growth upgradePrices[] = {{3, 0.75f}, {10, 1.6f}, {25, 1.65f}, {30, 1.8f},     {35, 1.85f},
                                    {45, 1.9f}, {46, 2.0f}, {70, 1.95f}, {endless, 2.0f}};

constexpr Growth velmorCardPrices[] = {{3, 0.75f},  {10, 1.65f}, {25, 1.7f},      {30, 1.8f},
                                       {35, 1.95f}, {41, 2.15f}, {endless, 2.35f}};
constexpr Growth velmorUpgradePrices[] = {{10, 1.3f}, {25, 1.6f}, {30, 1.75f},
                                          {35, 1.9f}, {41, 2.0f}, {endless, 2.15f}};

// Coins by the player's level: (level - 1) to a power and something on top.
struct OfferBand
{
    int from;
    int to;
    float power;
    float extra;
};

// Both ends belong to a band, and the bands join without gaps from level 7 to 235.
constexpr OfferBand offerBands[] = {
    {7, 14, 2.65f, 400},    {15, 60, 2.2f, 1000},    {61, 95, 1.9f, 8000},
    {96, 133, 1.7f, 16000}, {134, 235, 1.9f, 31000},
};

float power(float base, float exponent)
{
    return float(std::pow(double(base), double(exponent)));
}

// Prices grow in steps of a tenth of the base amount.
std::string scaled(const std::string& baseCount, float factor, int percentPerUnit)
{
    // With a base of "1000" at level 6, the card factor is 2 to the power of 1.6, about 3.03, so
    // 30 tenths. At 90 percent for each whole unit that is 270 percent, or "2700". The 5 rounds
    // half a percent up: 13 tenths at 85 make 110.5, so 111.
    const int64_t tenths = std::llrint(double(factor) * 10);
    const int64_t percent = (tenths * percentPerUnit + 5) / 10;
    return CoinUnit::GetStringMultiplyDecimal(baseCount, std::to_string(percent), 2);
}

std::string price(const std::string& baseCount, float level, std::span<const Growth> growths,
                  int percentPerUnit = 90)
{
    const auto growth =
        std::find_if(growths.begin(), growths.end(), [&](const Growth& g) { return level <= g.upTo; });
    // At level 3 the factor is 1 whatever the power, so the price is 90 percent of the base, or 85
    // for velmor upgrades.
    return scaled(baseCount, power(level / 3, growth->power), percentPerUnit);
}

float offerCoins(int level, int firstSmallLevel)
{
    // With firstSmallLevel 2, level 1 skips this and the bands and ends at the last formula, where
    // 0 to a power leaves just 400. With 1 it gets 300.
    if (level >= firstSmallLevel && level <= 6)
        return level >= 5 ? 350 : 300;

    for (const OfferBand& band : offerBands)
        if (level >= band.from && level <= band.to)
            return power(level - 1, band.power) + band.extra;
    // Also the formula for levels from 236 on.
    return power(level - 1, 2.08f) + 400;
}

bool isVelmor()
{
    return UIStringCounter::_android == Android_TYPE::velmor;
}

std::string cardPrice(const std::string& baseCount, float level)
{
    return isVelmor() ? price(baseCount, level, velmorCardPrices) : price(baseCount, level, cardPrices);
}

std::string upgradePrice(const std::string& baseCount, float level)
{
    return isVelmor() ? price(baseCount, level, velmorUpgradePrices, 85)
                      : price(baseCount, level, upgradePrices);
}

float parcelCoins(int level)
{
    return isVelmor() ? power(float(level) * 0.5f, 1.55f) * 280 + 1000 : offerCoins(level, 1);
}

float luck()
{
    return Random::game().range(1.0f, 1.1f);
}

std::string whole(float coins)
{
    return std::to_string(int64_t(coins));
}

// A digit font has its ten digits as letters in a row, from this one on.
std::string inLetters(const std::string& digits, char zero)
{
    std::string letters = digits;
    // Shifts each character by the same distance, so the text may hold digits only: with 'a' as
    // zero, "17" becomes "bh".
    for (char& letter : letters)
        letter += zero - '0';
    return letters;
}

} // namespace

std::string UIStringCounter::GetCoinsByFormulaPurpose(const std::string& baseCount, float radix,
                                                      bool isAddBasic, FormulaPurpose formulaPurpose,
                                                      float influceFactor)
{
    // Counts for card prices, card earnings and upgrades; the other purposes use neither it nor
    // baseCount.
    const std::string basic = isAddBasic ? "100" : "0";
    switch (formulaPurpose) {
    case FormulaPurpose::UseConsumeByLevel:
        return CoinUnit::GetStringAdd(cardPrice(baseCount, radix), basic);
    case FormulaPurpose::UseEarningByLevel:
        return CoinUnit::GetStringAdd(scaled(baseCount, power(radix, 0.8f), 100), basic);
    case FormulaPurpose::ShopUpLvCoins:
        // The 100 on top comes from the inner call and must not be added here again. Outside
        // velmor, a base of "1000" at level 3 costs 900 + 100 + 700 = 1700.
        return CoinUnit::GetStringAdd(
            "700", GetCoinsByFormulaPurpose(baseCount, radix, isAddBasic, FormulaPurpose::UseShopUpAgain));
    case FormulaPurpose::SalaryCoins:
        return whole(power(radix, 1.55f) * 700 * luck());
    case FormulaPurpose::ExpressShopCoins:
        return whole(parcelCoins(PlayerDate::mPlayLevel) * 1.25f);
    case FormulaPurpose::OutLineCoins:
        return whole(power(radix * 0.5f, 1.2f) * influceFactor * luck());
    case FormulaPurpose::NoEnoughCoin:
        // Three times the offer: 1200 at level 1, 900 at level 2.
        return whole(offerCoins(PlayerDate::mPlayLevel, 2) * 3);
    case FormulaPurpose::UseShopUpAgain:
        return CoinUnit::GetStringAdd(upgradePrice(baseCount, radix), basic);
    }
    return "0";
}

std::string UIStringCounter::GetStrCoinsUnLock(int index)
{
    constexpr int rewards[] = {1500,   3500,   9500,   15500,  21000,   36000,   60000,   120000,  180000,
                               300000, 450000, 600000, 800000, 1200000, 1500000, 1800000, 2100000, 2500000};
    // Index 1 is the first entry, 1500; an index outside the table gives "0".
    return index >= 1 && index <= int(std::size(rewards)) ? std::to_string(rewards[index - 1]) : "0";
}

std::string UIStringCounter::GetAverageStrAry(std::span<const std::string> amounts)
{
    if (amounts.empty())
        return "0";
    // Amounts of 100, 200 and 300 give 33 percent of 600, so 198. By default a half goes to the
    // even number: eight amounts count 12 percent each, not 13.
    const int percent = int(std::nearbyint(100.0 / double(amounts.size())));
    return CoinUnit::GetStringMultiplyDecimal(CoinUnit::GetStringAdd(amounts), std::to_string(percent), 2);
}

int UIStringCounter::GetZhalanHP()
{
    const float level = ArmyLevels::GetShowListAverageLVAll();
    // The level is an average and may have a fraction. Level 10 gives 5000 + 398 = 5398.
    return int(500 * level + power(level, 2.6f));
}

int UIStringCounter::GetShuijingHP()
{
    const float level = ArmyLevels::GetShowListAverageLVAll();
    return int(3000 * level + power(level, 3));
}

std::string UIStringCounter::GetBitMapStrByStage(const std::string& strContent, int stage)
{
    constexpr char zeros[] = {'A', 'a', 'p'};
    // Stages from 2 on share the last letters, and a negative stage shows nothing.
    return stage < 0 ? "" : inLetters(strContent, zeros[std::min(stage, 2)]);
}

std::string UIStringCounter::GetBitMapStrForDownHp(const std::string& strContent)
{
    // The digits take 'P' to 'Y', so the 'Z' in front can't be mistaken for one.
    return "Z" + inLetters(strContent, 'P');
}

std::string UIStringCounter::GetBitMapStrForUpCoin(const std::string& strContent)
{
    // The digits end at 'J', which keeps 'L' apart from them.
    return "L" + inLetters(strContent, 'A');
}
