/*
 * Derives a card's battle figures from the army tables and its coin amounts from the formulas in
 * UIStringCounter, keeping no state of its own. Prices start from HeroCards::CompositeCoins, so
 * HeroCards::Load has to come first. Coin amounts are passed along as strings, from the base to
 * the result.
 */
#include "game/data/troops/CardStats.h"

#include <cstdio>

#include "game/app/core/Utils.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/HeroCards.h"

static constexpr float itemPowerScale[] = {1, 0.7f, 0.9f, 1};
static const char* const UpLevelBaseCount = "4000";
static const char* const refundTenths = "8";

static const ArmyInfo& troopsOf(BoardCard card)
{
    // The kind is a place on the board, which mItemList translates into the army's own type; at()
    // throws for a kind outside the list.
    return ArmyManager::Instance().GetArmyInfo(PlayerDate::mItemList.at(size_t(card.kind)));
}

static std::string priceAt(const std::string& base, int level, FormulaPurpose purpose)
{
    return UIStringCounter::GetCoinsByFormulaPurpose(base, float(level), true, purpose);
}

CardStats::RoleInfo CardStats::GetRoleInfoByType(BoardCard card)
{
    const ArmyInfo& troops = troopsOf(card);
    const float level = float(card.level);
    char speed[32];
    std::snprintf(speed, sizeof speed, "%.2f", double(troops.mCurAttackSpeed(level)));
    return {std::to_string(int(troops.mCurAttack(level))), speed, std::to_string(int(troops.mCurHp(level)))};
}

int CardStats::GetItemPower(BoardCard card)
{
    const ArmyInfo& troops = troopsOf(card);
    // Attack and health each lose their fraction before they are added, and the scaled sum loses
    // its own: 100.9 and 51.9 for kind 1 give 151 * 0.7, which ends as 105.
    const int power = int(troops.mCurAttack(float(card.level))) + int(troops.mCurHp(float(card.level)));
    return int(float(power) * itemPowerScale[card.kind]);
}

int CardStats::GetAllItemPower()
{
    int power = 0;
    // Counting up to UnlockedKinds relies on kinds being unlocked in the order of the board.
    for (int kind = 0; kind < ArmyLevels::UnlockedKinds(); ++kind)
        power += GetItemPower({kind, ArmyLevels::Of(kind)});
    return power;
}

std::string CardStats::Price(BoardCard card)
{
    return priceAt(HeroCards::CompositeCoins.at(size_t(card.kind)), card.level,
                   FormulaPurpose::UseConsumeByLevel);
}

std::string CardStats::Refund(BoardCard card)
{
    // Starts from the price at the card's present level, so a change to Price changes the refund
    // too.
    return CoinUnit::GetStringMultiplyDecimal(Price(card), refundTenths, 1);
}

std::string CardStats::GetSpawnCoins()
{
    // The base is the average over all four kinds, locked ones included, so unlocking a kind
    // leaves this price alone.
    return priceAt(UIStringCounter::GetAverageStrAry(HeroCards::CompositeCoins), CardLevels::spawnBtnLevel(),
                   FormulaPurpose::UseConsumeByLevel);
}

std::string CardStats::SpawnLevelPrice()
{
    return priceAt(UpLevelBaseCount, CardLevels::spawnBtnLevel(), FormulaPurpose::ShopUpLvCoins);
}

std::string CardStats::Income(BoardCard card)
{
    // Integer division drops the remainder, so neighbouring kinds can share a base.
    const int base = (card.kind + Utils::compositeUpCoinsBasis) / 3;
    return UIStringCounter::GetCoinsByFormulaPurpose(std::to_string(base), float(card.level), false,
                                                     FormulaPurpose::UseEarningByLevel);
}
