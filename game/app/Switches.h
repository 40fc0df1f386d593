#pragma once

// What the player can switch off in the menu. His profile stores it.
struct Switches
{
    static inline bool mIsMute = false;
    static inline bool mIsShake = true;
};
