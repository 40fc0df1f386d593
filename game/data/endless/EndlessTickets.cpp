#include "game/data/endless/EndlessTickets.h"

#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/data/LocalPush.h"
#include "game/data/StoredInt.h"

// What a new ticket takes.
static constexpr int64_t endlessOutLine = 60 * 60;

static StoredInt tickets{"ticketTcount",
                         {.most = EndlessTickets::MaxTicket, .initial = EndlessTickets::MaxTicket}};

int EndlessTickets::Owned()
{
    return tickets;
}

void EndlessTickets::Add(int count)
{
    tickets = tickets + count;
}

static int64_t nowSeconds()
{
    return Global::CheckServerTime() ? Utils::GetNowTimeStampSeconds() : SDKManager::Synchronised_time / 1000;
}

bool EndlessTickets::BeginRun()
{
    Settings& settings = Settings::get();
    if (settings.getInt("isPauseEndless", 1) != 1)
        return false;

    // The next ticket begins to grow once one is missing.
    if (tickets == MaxTicket)
        settings.set("timestampTicket", std::to_string(nowSeconds()));
    tickets = tickets - 1;
    settings.set("isPauseEndless", 0);
    return true;
}

void EndlessTickets::EndRun()
{
    Settings::get().set("isPauseEndless", 1);
}

void EndlessTickets::OnApplicationQuit()
{
    const int missing = MaxTicket - tickets;
    if (missing > 0)
        LocalPush::AddPush(PushType::mEndLess, Utils::GetNowTimeStampSeconds() + missing * endlessOutLine);
}
