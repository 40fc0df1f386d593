#include "game/data/stamina/VitManager.h"

#include "game/data/LocalPush.h"
#include "game/data/endless/EndlessTickets.h"

namespace {

// Since when stamina grows by the time away. While the game runs that is since the last point, in case it
// ends without warning.
const std::string leftKey = "OutLineVitTime";

} // namespace

void VitManager::SetCurrentVit(int vitNum)
{
    const bool wasFull = currentVit >= MaxVit;
    currentVit = std::clamp(vitNum, 0, MaxVit);
    if (wasFull)
        BeginPoint(Now());
    Changed();
}

void VitManager::IntiCurrentVit()
{
    Choose();
    if (!Settings::get().has("accumulateVit"))
        Settings::get().set("accumulateVit", 0);
    reckonTime = 0;
    SetCurrentVit(StoredInt("currentVit", {.initial = MaxVit}));
    OnlineIntiVit();
    LocalPush::InFoPushVit(PushType::mVit, currentVit >= MaxVit);
    LocalPush::InFoPushVit(PushType::mEndLess, EndlessTickets::Owned() >= EndlessTickets::MaxTicket);
}

void VitManager::OnlineReduceVit()
{
    const int64_t now = Now();
    // A clock that was set back begins the point anew.
    if (currentVit >= MaxVit || onlinStartTime == 0 || now < onlinStartTime) {
        BeginPoint(now);
        return;
    }
    if (now - onlinStartTime < onlineTimeNum)
        return;
    SetCurrentVit(currentVit + increasevalue);
    BeginPoint(now);
}

void VitManager::BeginPoint(int64_t now)
{
    onlinStartTime = now;
    reckonTime = currentVit < MaxVit;
    if (currentVit < MaxVit)
        Settings::get().set(leftKey, std::to_string(now));
}

void VitManager::OnApplicationQuit()
{
    if (currentVit < MaxVit)
        Settings::get().set(leftKey, std::to_string(Now()));
}

void VitManager::PushWhenFull() const
{
    const int steps = (MaxVit - currentVit + offvaule - 1) / offvaule;
    if (steps > 0)
        LocalPush::AddPush(PushType::mVit, int64_t(steps) * TimeQuantum);
}

void VitManager::OnlineIntiVit()
{
    onlinStartTime = 0;
    const double left = std::atof(Settings::get().getText(leftKey).c_str());
    if (!std::isfinite(left) || left <= 0)
        return;

    Settings::get().set(leftKey, "0");
    // A clock that was set back takes nothing away.
    const double steps = (double(Now()) - left) / TimeQuantum;
    SetCurrentVit(currentVit + int(std::clamp(steps, 0.0, double(MaxVit))) * offvaule);
}
