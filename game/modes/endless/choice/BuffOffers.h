#pragma once

#include <vector>

#include "game/data/endless/BuffDate.h"

// Draws the cards that the player may choose from. There are fewer of them when little is left to be had.
class BuffOffers
{
public:
    using Cards = std::vector<const BuffDate*>;

    // Each from another category, the pinned ones first.
    static Cards EveryRandomBuff(int count);
    // Three boss buffs that this run hasn't had yet.
    static Cards BossRandomBuff();
    // The first three of the basics.
    static Cards beginnerGuidance();
};
