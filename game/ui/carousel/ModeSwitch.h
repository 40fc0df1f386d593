#pragma once

#include <string>

#include "game/app/Hook.h"

// Changes the mode of the next battle with the card that takes the middle of the carousel, once the player
// has come far enough for the endless mode.
class ModeSwitch
{
public:
    static void OnTap(const std::string& card);
    // Also reports the choice.
    static void OnDrag(const std::string& card);

    // To the mode that ModeChoice has now.
    static inline Hook<void()> Switched;

private:
    static void Change(const std::string& card);
};
