/*
 * Returns true when CheckServerTime is false; otherwise shows the offline tip and returns false.
 */
#include "game/app/host/isOnlineOrTell.h"

#include "game/app/core/Global.h"
#include "game/app/panels/LocalizationManager.h"

bool isOnlineOrTell(TipsType place)
{
    if (!Global::CheckServerTime())
        return true;
    SDKManager::Tips(place, localText("hub-offline"));
    return false;
}
