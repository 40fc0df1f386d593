/*
 * Starts a run of the endless mode by taking a ticket and marking the run as under way.
 */
#include "game/data/EndlessTickets.h"

#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"

static int64_t nowSeconds()
{
    return Global::CheckServerTime() ? Utils::GetNowTimeStampSeconds() : SDKManager::Synchronised_time / 1000;
}

bool EndlessTickets::BeginRun()
{
    Settings& settings = Settings::get();
    // Unset counts as 1. The 0 stored below makes further calls return false until the setting is
    // 1 again.
    if (settings.getInt("isPauseEndless", 1) != 1)
        return false;

    const int tickets = settings.getInt("ticketTcount", MaxTicket);
    // The next ticket begins to grow once one is missing.
    if (tickets == MaxTicket)
        settings.set("timestampTicket", std::to_string(nowSeconds()));
    settings.set("ticketTcount", std::max(0, tickets - 1));
    settings.set("isPauseEndless", 0);
    return true;
}
