/*
 * Keeps the stock of tickets and the state of the endless run in stored values. Tickets come back
 * by the hour or all at once on a new day, and BeginRun spends one unless a run is still open. A
 * run stays open until EndRun or TakeBackRun closes it, and TakeBackRun acts only if the last
 * BeginRun took a ticket.
 */
#include "game/data/endless/EndlessTickets.h"

#include <algorithm>

#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/app/saving/StoredTime.h"
#include "game/data/LocalPush.h"
#include "game/data/player/PlayerEndless.h"
#include "game/data/saving/SaveEntries.h"

// What a new ticket takes.
static constexpr int64_t endlessOutLine = 60 * 60;

static StoredInt tickets{"ticketTcount",
                         {.most = EndlessTickets::MaxTicket, .initial = EndlessTickets::MaxTicket}};
static StoredInt isFresh{"EndlessRunIsFresh", {.most = 1}};
// When the next ticket began to grow.
static StoredTime growsSince{"timestampTicket"};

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
    // SendTicketHourly and AddTicketDay stop early while CheckServerTime() is true, so the time
    // from Utils can mark a start here but never earns a ticket by itself.
    return Global::CheckServerTime() ? Utils::GetNowTimeStampSeconds() : SDKManager::Synchronised_time / 1000;
}

void EndlessTickets::InitialEndlessTicket()
{
    if (growsSince == 0)
        growsSince = nowSeconds();
}

void EndlessTickets::SendTicketHourly()
{
    if (Global::CheckServerTime() || tickets == MaxTicket)
        return;
    const int64_t now = nowSeconds();
    // A clock that was ahead begins the ticket anew.
    if (growsSince == 0 || growsSince > now)
        growsSince = now;
    const int64_t hours = (now - growsSince) / endlessOutLine;
    if (hours < 1)
        return;
    // Only whole hours count, so 7500 seconds give 2 tickets. The limit comes before the cast, so
    // that a very long absence still fits an int.
    Add(int(std::min<int64_t>(hours, MaxTicket)));
    // A full stock leaves the clock alone, because BeginRun sets it anew when it takes a ticket
    // from a full stock.
    if (tickets < MaxTicket)
        growsSince = now;
}

void EndlessTickets::AddTicketDay()
{
    if (Global::CheckServerTime() || tickets == MaxTicket)
        return;
    Settings& settings = Settings::get();
    const DateTime today = Global::GetCurDateTime();
    // The very first look only notes the day.
    if (settings.getInt("saveAddTicketDay", today.Day()) != today.Day() ||
        settings.getInt("saveAddTicketMonth", today.Month()) != today.Month())
        tickets = MaxTicket;
    settings.set("saveAddTicketDay", today.Day());
    settings.set("saveAddTicketMonth", today.Month());
}

bool EndlessTickets::IsRunOpen()
{
    return Settings::get().getInt("isPauseEndless", 1) != 1;
}

// Whether the run that was begun last took a ticket.
static bool isPaid = false;

// Callers have to look at Owned() themselves: when no run is open, this goes ahead whatever the
// stock is.
bool EndlessTickets::BeginRun()
{
    isPaid = !IsRunOpen();
    if (!isPaid)
        return false;

    // The next ticket begins to grow once one is missing.
    if (tickets == MaxTicket)
        growsSince = nowSeconds();
    tickets = tickets - 1;
    Settings::get().set("isPauseEndless", 0);
    isFresh = 1;
    PlayerEndless::ChangePlayEndLessCount();
    return true;
}

void EndlessTickets::TakeBackRun()
{
    // The flag is cleared as it is read, so a second call gives nothing back. It isn't stored, so
    // after a restart there is nothing to take back either.
    if (!std::exchange(isPaid, false))
        return;
    Add(1);
    EndRun();
    --PlayerEndless::mPlayEndLessCount;
    SaveEntries::Write("mPlayEndLessCountData");
}

bool EndlessTickets::mIsEndLessGameOver()
{
    return isFresh;
}

void EndlessTickets::BossBeaten()
{
    isFresh = 0;
}

void EndlessTickets::EndRun()
{
    Settings::get().set("isPauseEndless", 1);
}

void EndlessTickets::PushWhenFull()
{
    // Two missing tickets make 7200 seconds. They count from now, not from growsSince.
    const int missing = MaxTicket - tickets;
    if (missing > 0)
        LocalPush::AddPush(PushType::mEndLess, missing * endlessOutLine);
}
