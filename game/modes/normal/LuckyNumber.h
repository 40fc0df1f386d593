#pragma once

#include <array>

#include "game/army/ArmyType.h"

class Army;

// The dice of a battle. As many troops of a kind as it shows make all of them better, twice as many better
// still, and so on to the third tier.
class LuckyNumber
{
public:
    explicit LuckyNumber(Army& army);

    // The first level has no dice.
    static bool Counts();
    // What a tier brings to a kind, for those who read about it: per cent, or tenths of a second between the
    // spells of mages.
    static int Bonus(ArmyType kind, int tier, int number);

    // Somebody of that kind joined or left.
    void PlayCombat(ArmyType kind);

    // From 1 to 6.
    const int Random_zizouqi;

private:
    Army& army;
    // Of each kind, the tiers that were celebrated: once a battle is enough.
    std::array<std::array<bool, 3>, 3> celebrated{};
};
