#include "game/army/stage/BattleClock.h"

void BattleClock::After(float seconds, Action action, const Tracked* owner)
{
    calls.push_back({now + seconds, std::move(action), owner != nullptr, owner});
}

void BattleClock::Run(float SecTime)
{
    now += SecTime;
    // Calls may ask for others, which wait for the next tick at least.
    std::vector<Call> due;
    std::erase_if(calls, [&](Call& call) {
        if (call.due > now)
            return false;
        due.push_back(std::move(call));
        return true;
    });
    for (const Call& call : due)
        if (!call.isOwned || call.owner)
            log::guarded("battle", call.action);
}
