#pragma once

#include <string>

#include "game/app/Hook.h"

// What the codes of activities bring: coins, or the progress of a player who has come far.
class GiftCodes
{
public:
    static void Connect();

    // Coins that came before there was a hub to fly to.
    static void GiveWaitingGift();

    static inline Hook<void(const std::string& coins)> GiftArrived;
    // The player has to start the game again.
    static inline Hook<void()> ProgressReplaced;
};
