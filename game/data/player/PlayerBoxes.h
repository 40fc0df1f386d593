#pragma once

#include <array>

#include "game/data/player/HubBox.h"

// The two kinds of chests: ordinary and deluxe. Whoever changes one stores what changed.
class PlayerBoxes
{
public:
    static inline std::array<HubBox, 2> mBoxProp{HubBox{.MaxTime = 900}, HubBox{.MaxTime = 1800}};

    static void ChangeBoxPropCount(int box, int count);
    static void SaveBoxPropTimeDate(int box);
    static void SavemBoxPropWaitOpenDate(int box);
    static void SavemBoxPropLevelDate(int box);
    // Draws what the chest that just became ready holds.
    static void SaveBoxPropCoinStateDate(int box);
};
