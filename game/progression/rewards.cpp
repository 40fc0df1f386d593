#include "game/progression/rewards.h"

#include "game/app/core/Global.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

void payCoins(int64_t coins, vec3 from)
{
    GUI_CompoundPanel::Get()->Counters().PlayCoinFly(std::to_string(coins), from);
}

bool isOnlineOrTell(TipsType place)
{
    if (!Global::CheckServerTime())
        return true;
    SDKManager::Tips(place, LocalizationManager::Instance().GetValue("hub-offline"));
    return false;
}
