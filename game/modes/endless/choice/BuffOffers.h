#pragma once

#include <vector>

#include "game/data/endless/BuffDate.h"

// Draws the cards that the player may choose from. There are fewer of them when little is left to be had.
class BuffOffers
{
public:
    using Cards = std::vector<const BuffDate*>;

    // Those after the first three cost a video, and are had twice for it.
    static constexpr int stacksPerVideo = 2;
    // Each from another category, the pinned ones first.
    static Cards EveryRandomBuff(int count);
    // All that could be drawn for it.
    static int CountRegular();
    // Three boss buffs that this run hasn't had yet.
    static Cards BossRandomBuff();
    // The first three of the basics.
    static Cards beginnerGuidance();
};
