#pragma once

#include <string>

#include "game/app/Hook.h"
#include "game/data/troops/BoardCard.h"

// A purchase that is held back, because a video may make its card better. Nothing is paid or placed yet.
struct FreeUpgrade
{
    // What the buy button would have given.
    BoardCard card;
    // The levels that a video adds, and the level that comes of it.
    int AddLevel = 0;
    int targetLevel = 0;
    std::string price;
};

// What happens on the board and in the shop that the hub's windows answer.
struct BoardHooks
{
    static BoardHooks& get();

    // The player wanted something that he can't pay.
    Hook<void()> CoinsLacking;
    // Only while the board is open.
    Hook<void(const FreeUpgrade&)> FreeUpgradeDue;

    // In the tick that stores the merged card.
    Hook<void()> CardsMerged;

    // An army has reached a multiple of five, in the tick that stores it; also during a battle.
    Hook<void(BoardCard)> MilestoneEarned;
    // The card that brought it there has arrived, so the player may be told.
    Hook<void()> MilestoneShown;

    // The army row shows a level that a card has just brought.
    Hook<void()> TopLevelReached;
    // The same, and the buy button's cards are far below the army.
    Hook<void()> SpawnLevelLags;

    Hook<void()> ParcelTapped;
};
