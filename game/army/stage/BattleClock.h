#pragma once

#include <functional>
#include <vector>

#include "engine/core/Handle.h"

// The time of one battle. It stands still while the battle is paused and ends with it, and so do the calls
// that wait here. What only decorates a battle waits in CoroutineHelper instead, owned by its object's lease.
class BattleClock
{
public:
    using Action = std::function<void()>;

    // Seconds since the battle began.
    float now = 0;

    // The owner, where one is given, takes the call with it.
    void After(float seconds, Action action, const engine::Tracked* owner = nullptr);

    void Run(float SecTime);

private:
    struct Call
    {
        float due;
        Action action;
        bool isOwned;
        engine::Handle<const engine::Tracked> owner;
    };

    // In the order in which they were asked for.
    std::vector<Call> calls;
};
