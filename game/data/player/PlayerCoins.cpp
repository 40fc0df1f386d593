/*
 * Changes the purse, whose amounts are strings of digits that CoinUnit adds and subtracts.
 * ChangeCoinCount is the path for gains and spending: it works out the new balance, stores it,
 * adds the amount to the day's totals and then calls CoinsChanged. Coins earned while the hub is
 * closed wait under a key of their own in Settings until they are credited through the same path.
 */
#include "game/data/player/PlayerCoins.h"

#include "game/app/host/SDKManager.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/saving/SaveEntries.h"

static const char* const setAsideKey = "mOutCompositeCoinCount";

bool PlayerCoins::ChangeCoinCount(const std::string& count, bool isAdd)
{
    const std::optional<std::string> balance =
        isAdd ? CoinUnit::GetStringAdd(mCoinCount, count) : CoinUnit::GetStringSub(mCoinCount, count);
    // Nothing has been changed up to here, so a refused amount leaves the balance, the day's
    // totals and the listeners alone.
    if (!balance || !CoinUnit::IsAllNumInStr(count))
        return false;

    mCoinCount = *balance;
    SaveCoinData();
    ChangeEveryDayEventCoin(count, isAdd);
    CoinsChanged();
    return true;
}

void PlayerCoins::SaveCoinData()
{
    SaveEntries::Write("coinData");
}

std::string PlayerCoins::GetmOutCompositeCoinCount()
{
    const std::string stored = Settings::get().getText(setAsideKey);
    // A missing or unreadable entry counts as "0", so that the addition gets digits in any case.
    return !stored.empty() && CoinUnit::IsAllNumInStr(stored) ? stored : "0";
}

void PlayerCoins::AddmOutCompositeCoinCount(const std::string& coinCount)
{
    Settings::get().set(setAsideKey, CoinUnit::GetStringAdd(coinCount, GetmOutCompositeCoinCount()));
}

void PlayerCoins::CreditOutCompositeCoinCount()
{
    const std::string setAside = GetmOutCompositeCoinCount();
    if (setAside == "0")
        return;
    // Emptied before the credit, because that calls CoinsChanged: a listener that came back here
    // would find "0" and not pay the same coins twice.
    Settings::get().set(setAsideKey, std::string("0"));
    ChangeCoinCount(setAside, true);
}

void PlayerCoins::ChangeEveryDayEventCoin(const std::string& count, bool isAdd)
{
    // The first gain or expense of a new day clears both totals and what was last reported, before
    // its own amount is added.
    if (mEveryDayEventCoinTime.Renew()) {
        mEveryDayEventCoinAcquisition = mEveryDayEventCoinConsume = "0";
        mLastEveryDayEventCoinAcquisition = mLastEveryDayEventCoinConsume = "0";
        SaveEntries::Write("EveryDayEventCoinTimeData");
    }
    std::string& total = isAdd ? mEveryDayEventCoinAcquisition : mEveryDayEventCoinConsume;
    total = CoinUnit::GetStringAdd(total, count);
    SaveEntries::Write("EveryDayEventCoinData");
}

void PlayerCoins::SendEveryDayEventCoin()
{
    const auto report = [](const char* event, const std::string& total, std::string& last) {
        // An unchanged total isn't sent again, so this may be called as often as one likes.
        if (last == total)
            return;
        SDKManager::ServiceLevelEvent(event, total);
        last = total;
    };
    report("Gold_Acquisition", mEveryDayEventCoinAcquisition, mLastEveryDayEventCoinAcquisition);
    report("Gold_Consume", mEveryDayEventCoinConsume, mLastEveryDayEventCoinConsume);
}

void PlayerCoins::ChangeBattleValue(int count)
{
    mSupport += count;
    SaveEntries::Write("SupportData");
}
