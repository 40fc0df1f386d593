#pragma once

#include <array>
#include <string>

// The cards of the four kinds of troops, in the order of the board: miner, warrior, archer, mage.
class HeroCards
{
public:
    // Base prices, which grow with the level.
    static inline std::array<std::string, 4> CompositeCoins;
    static void Load();

    // What troops of a level are called; every 15 levels bring a new rank.
    static std::string ChangeNameByLevelType(int level, int kind);

private:
    // As in the keys of their texts.
    static inline std::array<std::string, 4> names;
};
