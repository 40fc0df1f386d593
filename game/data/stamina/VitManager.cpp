/*
 * Keeps the stamina count and lets it grow with the clock. Both timed calls go through Grow, which
 * turns the seconds since growsSince into whole steps and passes the new amount to SetCurrentVit,
 * where it is clamped and stored. IntiCurrentVit has to run first, since it chooses the limits and
 * steps that the rest counts with.
 */
#include "game/data/stamina/VitManager.h"

#include "game/data/LocalPush.h"
#include "game/data/endless/EndlessTickets.h"

void VitManager::SetCurrentVit(int vitNum)
{
    // A full count doesn't grow, so the wait for the next point starts only when it leaves the
    // maximum.
    if (currentVit >= MaxVit)
        growsSince = Now();
    currentVit = std::clamp(vitNum, 0, MaxVit);
    reckonTime = currentVit < MaxVit;
    Changed();
}

void VitManager::IntiCurrentVit()
{
    Choose();
    if (!Settings::get().has("accumulateVit"))
        Settings::get().set("accumulateVit", 0);
    SetCurrentVit(StoredInt("currentVit", {.initial = MaxVit}));
    OnlineIntiVit();
    LocalPush::InFoPushVit(PushType::mVit, currentVit >= MaxVit);
    LocalPush::InFoPushVit(PushType::mEndLess, EndlessTickets::Owned() >= EndlessTickets::MaxTicket);
}

void VitManager::OnlineReduceVit()
{
    Grow(onlineTimeNum, increasevalue);
}

void VitManager::OnlineIntiVit()
{
    Grow(TimeQuantum, offvaule);
    growsSince = Now();
}

void VitManager::Grow(int stepSeconds, int points)
{
    if (currentVit >= MaxVit)
        return;
    const int64_t now = Now();
    // A clock that was set back takes nothing away, but begins the step anew.
    if (growsSince == 0 || growsSince > now)
        growsSince = now;
    const int64_t steps = (now - growsSince) / stepSeconds;
    if (steps < 1)
        return;
    growsSince = now;
    // MaxVit steps fill the count even at one point each, so this cap loses nothing and keeps a
    // long absence within an int.
    SetCurrentVit(currentVit + int(std::min<int64_t>(steps, MaxVit)) * points);
}

void VitManager::PushWhenFull() const
{
    // Rounds up: 3 missing points at 2 a step take (3 + 2 - 1) / 2 = 2 steps, and a full count
    // takes 0.
    const int steps = (MaxVit - currentVit + offvaule - 1) / offvaule;
    if (steps > 0)
        LocalPush::AddPush(PushType::mVit, int64_t(steps) * TimeQuantum);
}
