/*
 * Needs the hub's panel, whose counters take the amount as text.
 */
#include "game/progression/rewards.h"

#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

void payCoins(int64_t coins, vec3 from)
{
    GUI_CompoundPanel::Get()->Counters().PlayCoinFly(std::to_string(coins), from);
}
