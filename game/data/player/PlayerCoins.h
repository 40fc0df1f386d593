#pragma once

#include <string>

#include "game/app/Hook.h"
#include "game/data/player/DayStamp.h"

// The player's purse, and what was gained and spent today.
class PlayerCoins
{
public:
    // Digits, see CoinUnit.
    static inline std::string mCoinCount = "800";

    // The one way to gain and spend. A price above the balance changes nothing and gives false.
    static bool ChangeCoinCount(const std::string& count, bool isAdd);
    static void SaveCoinData();
    static inline Hook<void()> CoinsChanged;

    // The board goes on earning while the hub is closed. The hub pays that out when it opens.
    static void AddmOutCompositeCoinCount(const std::string& coinCount);
    static std::string GetmOutCompositeCoinCount();
    static void CreditOutCompositeCoinCount();

    // Reports the day's totals if they changed since the last report.
    static void SendEveryDayEventCoin();

    // Thanks for watching videos.
    static inline int mSupport = 0;
    static void ChangeBattleValue(int count);

private:
    friend class SaveEntries;

    static void ChangeEveryDayEventCoin(const std::string& count, bool isAdd);

    static inline std::string mEveryDayEventCoinAcquisition = "0";
    static inline std::string mEveryDayEventCoinConsume = "0";
    static inline std::string mLastEveryDayEventCoinAcquisition = "0";
    static inline std::string mLastEveryDayEventCoinConsume = "0";
    static inline DayStamp mEveryDayEventCoinTime;
};
