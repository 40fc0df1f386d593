/*
 * Stores the player's name and switches; mute and shake must be changed before their save methods
 * are called.
 */
#include "game/data/player/PlayerSettings.h"

#include "game/data/saving/SaveEntries.h"

void PlayerSettings::ChangePlayerName(const std::string& name)
{
    mName = name;
    SaveEntries::Write("PlayerNameDate");
}

void PlayerSettings::SaveSetMuteState()
{
    SaveEntries::Write("SetMuteDate");
}

void PlayerSettings::SaveSetShakeState()
{
    SaveEntries::Write("SetShakeDate");
}
