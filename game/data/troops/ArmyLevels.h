#pragma once

#include <algorithm>
#include <array>

// The levels of the player's four kinds of troops. The merge board raises them; battles, prices and the
// difficulty follow them.
class ArmyLevels
{
public:
    static constexpr int highest = 90;
    static constexpr int kinds = 4;

    // In the order of the board: miner, warrior, archer, mage.
    static inline std::array<int, 4> itemMaxLevelAry{1, 1, 1, 1};
    static void Load();
    static void Save();

    static int Of(int kind) { return itemMaxLevelAry.at(size_t(kind)); }
    // Troops and their cards look better with every ten levels: 1 to 9.
    static int Tier(int level) { return std::min(level, highest - 1) / 10 + 1; }
    // Stores it, unless the army is better already: a level never falls.
    static void RaiseTo(int kind, int level);
    // Whether a kind has risen since the game started or this was last asked.
    static bool TakeRaise(int kind);

    // The level of a battle kind: warrior, archer, mage, miner.
    static int InBattle(int armyId);
    // Whether the board and the shop have a kind of the board yet.
    static bool IsUnlocked(int kind) { return kind < UnlockedKinds(); }
    static int UnlockedKinds();
    static bool JudgeAllUnlock() { return UnlockedKinds() == kinds; }

    // The kind of the board whose turn it is to be promoted: fighters in their order, unless one lags behind.
    static int GetMinLevelId();

    // Of all four kinds.
    static int GetMaxLevel();
    static int GetMinLevel();
    static int Sum();
    // The same as a whole number for one of them.
    static int GetCardAverageLevel() { return Sum() / int(itemMaxLevelAry.size()); }
    // Locked kinds count as 0.
    static float GetShowListAverageLVAll();
    // Of the unlocked kinds alone.
    static float GetShowListAverageLV();
    // The level that the buy button should have for such an army.
    static float GetMaxLevelAveraLV();
};
