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
    bool Counts() const;

    // Somebody of that kind joined or left.
    void PlayCombat(ArmyType kind);

    // From 1 to 6.
    const int Random_zizouqi;

private:
    Army& army;
    // Of each kind, the tiers that were celebrated: once a battle is enough.
    std::array<std::array<bool, 3>, 3> celebrated{};
};
