#pragma once

#include <string>

#include "game/app/Switches.h"

// What the player chose in the menu.
class PlayerSettings : public Switches
{
public:
    static inline std::string mName;

    static void ChangePlayerName(const std::string& name);
    static void SaveSetMuteState();
    static void SaveSetShakeState();
};
