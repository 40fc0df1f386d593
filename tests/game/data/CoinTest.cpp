/*
 * Checks the game's money, which is kept as strings of digits and may be longer than any built-in
 * number holds. Comparing and arithmetic come first, then the short form with a letter for the
 * size, then prices and rewards worked out from a base, a level and a purpose, and last the pay
 * for a battle. The tests that set the player's level or the flavour do so inside ownRun.
 */
#include "tests/Common.h"

#include "game/data/PlayerDate.h"
#include "game/data/coins/BattleCoins.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "tests/OwnRun.h"

TEST(Coins, Compare)
{
    // covers is 1 when the balance is enough, equal amounts included, and -1 when it is not. The
    // pair 5 and 10 would come out the wrong way round if the strings were compared letter by
    // letter, and 007 must equal 7.
    struct
    {
        const char* balance;
        const char* price;
        int covers;
    } const cases[] = {{"", "0", 1}, {"007", "7", 1}, {"5", "10", -1}, {"10", "5", 1}, {"29", "31", -1}};
    for (const auto& c : cases)
        EXPECT_EQ(CoinUnit::CompareTwoStringNum(c.balance, c.price), c.covers) << c.balance << " " << c.price;
}

TEST(Coins, Arithmetic)
{
    // Forty nines are beyond 64 bits, and adding 1 carries through all of them.
    const std::string large(40, '9');
    EXPECT_EQ(CoinUnit::GetStringAdd("999", "1"), "1000");
    EXPECT_EQ(CoinUnit::GetStringAdd("0500", "1"), "501");
    EXPECT_EQ(CoinUnit::GetStringAdd("5", ""), "5");
    EXPECT_EQ(CoinUnit::GetStringAdd(large, "1"), "1" + std::string(40, '0'));
    // Twelve nines make 108, so a single column has to carry more than one digit.
    EXPECT_EQ(CoinUnit::GetStringAdd(std::vector<std::string>(12, "9")), "108");
    EXPECT_EQ(CoinUnit::GetStringAdd(std::vector<std::string>()), "0");

    EXPECT_EQ(CoinUnit::GetStringSub("1000", "1"), "999");
    EXPECT_EQ(CoinUnit::GetStringSub("1000", "999"), "1");
    EXPECT_EQ(CoinUnit::GetStringSub("100", "100"), "0");
    // A difference below zero gives nullopt and no string. These two are equally long, so their
    // length does not settle it.
    EXPECT_EQ(CoinUnit::GetStringSub("15", "19"), std::nullopt);
    EXPECT_EQ(CoinUnit::GetStringSub("5", "10"), std::nullopt);

    EXPECT_EQ(CoinUnit::GetStringMultiply("12", "34"), "408");
    // This product keeps its leading zeros, while the sum of 0500 and 1 above loses them.
    EXPECT_EQ(CoinUnit::GetStringMultiply("0", "100"), "000");
    EXPECT_EQ(CoinUnit::GetStringMultiply(large, "10"), large + "0");
    // The last argument says how many digits of the second factor are decimals: 1234 times 1.50 is
    // 1851, and 1 times 0.25 is cut to 0.
    EXPECT_EQ(CoinUnit::GetStringMultiplyDecimal("1234", "150", 2), "1851");
    EXPECT_EQ(CoinUnit::GetStringMultiplyDecimal("1", "25", 2), "0");
}

TEST(Coins, ShortForm)
{
    // The digit after the point is cut and not rounded, so 1999 is 1.9K. The plain form still has
    // that digit at 9998 and drops it from 9999 on. L is the last letter: after 999 L comes 1000
    // L. Negative and empty amounts give an empty text.
    struct
    {
        std::string amount;
        const char* withDecimal;
        const char* plain;
    } const cases[] = {
        {"999", "999", "999"},
        {"1000", "1.0K", "1.0K"},
        {"1999", "1.9K", "1.9K"},
        {"9998", "9.9K", "9.9K"},
        {"9999", "9.9K", "9K"},
        {"12345", "12.3K", "12K"},
        {"1000000", "1.0M", "1M"},
        {std::string(33, '9'), "999.9L", "999L"},
        {"1" + std::string(33, '0'), "1000.0L", "1000L"},
        {"-5", "", ""},
        {"", "", ""},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(CoinUnit::UnitConversion(c.amount, true), c.withDecimal);
        EXPECT_EQ(CoinUnit::UnitConversion(c.amount, false), c.plain);
    }
}

TEST(Coins, TheOtherFlavourHasItsOwnPrices)
{
    ownRun([] {
        using enum FormulaPurpose;
        // Both values are static, so they hold for all prices worked out below.
        UIStringCounter::_android = Android_TYPE::velmor;
        PlayerDate::mPlayLevel = 2;
        for (const auto& [purpose, price] :
             {std::pair{UseConsumeByLevel, "26380"}, {ShopUpLvCoins, "17120"}, {ExpressShopCoins, "1600"}})
            EXPECT_EQ(UIStringCounter::GetCoinsByFormulaPurpose("4000", 10, true, purpose), price);
    });
}

TEST(Coins, PricesByLevel)
{
    using enum FormulaPurpose;
    struct
    {
        const char* base;
        float level;
        FormulaPurpose purpose;
        const char* price;
    } const cases[] = {
        {"4000", 1, UseConsumeByLevel, "1540"},   {"4000", 3, UseConsumeByLevel, "3700"},
        {"4000", 10, UseConsumeByLevel, "24940"}, {"400", 45, UseConsumeByLevel, "106300"},
        {"4000", 1, ShopUpLvCoins, "2240"},       {"4000", 3, ShopUpLvCoins, "4400"},
        {"4000", 10, ShopUpLvCoins, "25640"},     {"3000", 1, ShopUpLvCoins, "1880"},
        {"3000", 10, ShopUpLvCoins, "19430"},     {"100", 46, UseShopUpAgain, "21259"},
        {"100", 47, UseShopUpAgain, "19351"},
    };
    // On a base of 4000, ShopUpLvCoins is 700 above UseConsumeByLevel at levels 1, 3 and 10, as
    // 2240 is to 1540. A higher level need not cost more: UseShopUpAgain falls from 21259 at 46 to
    // 19351 at 47.
    for (const auto& c : cases)
        EXPECT_EQ(UIStringCounter::GetCoinsByFormulaPurpose(c.base, c.level, true, c.purpose), c.price)
            << c.base << " at " << c.level;

    // On a base of 100 the result reads as a percentage: level 10 earns 6.3 times the base.
    const int factors[][2] = {{1, 100}, {2, 170}, {3, 240}, {5, 360}, {10, 630}, {20, 1100}};
    for (const auto& [level, factor] : factors)
        EXPECT_EQ(UIStringCounter::GetCoinsByFormulaPurpose("100", float(level), false, UseEarningByLevel),
                  std::to_string(factor));
}

TEST(Coins, Rewards)
{
    ownRun([] {
        // Base and level are the same in each call, so the differences below come from the purpose
        // and from mPlayLevel.
        const auto coins = [](FormulaPurpose purpose) {
            return UIStringCounter::GetCoinsByFormulaPurpose("1", 9, false, purpose);
        };
        const std::pair<int, const char*> parcels[] = {
            {1, "375"}, {5, "437"}, {10, "922"}, {15, "1665"}, {61, "12988"}};
        for (const auto& [level, parcel] : parcels) {
            PlayerDate::mPlayLevel = level;
            EXPECT_EQ(coins(FormulaPurpose::ExpressShopCoins), parcel);
        }
        PlayerDate::mPlayLevel = 1;
        EXPECT_EQ(coins(FormulaPurpose::NoEnoughCoin), "1200");
        PlayerDate::mPlayLevel = 2;
        EXPECT_EQ(coins(FormulaPurpose::NoEnoughCoin), "900");

        // Luck has a part in the salary, so fifty draws are held to a range whose top is a tenth
        // above its bottom.
        for (int i = 0; i < 50; ++i) {
            const int salary = std::stoi(
                UIStringCounter::GetCoinsByFormulaPurpose("1", 10, false, FormulaPurpose::SalaryCoins));
            EXPECT_GE(salary, 24836);
            EXPECT_LE(salary, 27320);
        }
    });

    // 0 and 19 lie just outside the numbers that have a price, and both give 0.
    EXPECT_EQ(UIStringCounter::GetStrCoinsUnLock(0), "0");
    EXPECT_EQ(UIStringCounter::GetStrCoinsUnLock(1), "1500");
    EXPECT_EQ(UIStringCounter::GetStrCoinsUnLock(18), "2500000");
    EXPECT_EQ(UIStringCounter::GetStrCoinsUnLock(19), "0");
    EXPECT_EQ(UIStringCounter::GetAverageStrAry(std::array<std::string, 3>{"100", "100", "100"}), "99");
}

TEST(Coins, BattlePay)
{
    struct
    {
        bool isSucceed;
        int level;
        int seconds;
        int coins;
    } const cases[] = {{true, 11, 90, 1496}, {false, 10, 150, 190}, {true, 2, 60, 133},
                       {false, 1, 60, 0},    {true, 31, 95, 8297},  {true, 32, 200, 10895}};
    // Each case gets an object of its own, because one that is used again keeps its rate, as the
    // check after the loop shows.
    for (const auto& c : cases)
        EXPECT_EQ(BattleCoins(c.level).mEndBaseCoinCount(c.level, c.seconds, c.isSucceed), c.coins)
            << c.level;
    // The same call as the case for level 31 above, but on an object made for level 30: 4741 coins
    // instead of 8297.
    EXPECT_EQ(BattleCoins(30).mEndBaseCoinCount(31, 95, true), 4741) << "the first result has set the rate";

    const std::pair<int, const char*> confirmed[] = {{1, "280"},  {4, "280"},   {5, "600"},
                                                     {10, "937"}, {11, "1286"}, {100, "13107"}};
    for (const auto& [level, coins] : confirmed)
        EXPECT_EQ(BattleCoins::mEndBoxCoinCount(level), coins) << level;
}
