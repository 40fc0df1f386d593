#pragma once

#include <string>

// What the player chose in the menu.
class PlayerSettings
{
public:
    static inline std::string mName;
    static inline bool mIsMute = false;
    static inline bool mIsShake = true;

    static void ChangePlayerName(const std::string& name);
    static void SaveSetMuteState();
    static void SaveSetShakeState();
};
