#pragma once

#include <array>

#include "game/data/boxes/HubBox.h"

// The two kinds of chests: ordinary and deluxe. Whoever changes one stores what changed.
class PlayerBoxes
{
public:
    static inline std::array<HubBox, 2> mBoxProp{HubBox{.MaxTime = 900}, HubBox{.MaxTime = 1800}};

    // A chest that was won at that level. Its wait begins, unless another one is before it.
    static void AddBox(int box, int level);
    static void ShortenBoxWait(int box, float seconds);
    // The next one, if there is one, begins to wait.
    static void RemoveOpenedBox(int box);

    static void ChangeBoxPropCount(int box, int count);
    static void SaveBoxPropTimeDate(int box);
    static void SavemBoxPropWaitOpenDate(int box);
    static void SavemBoxPropLevelDate(int box);
    // Draws what the chest that just became ready holds.
    static void SaveBoxPropCoinStateDate(int box);
};
