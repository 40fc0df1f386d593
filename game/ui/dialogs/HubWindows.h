#pragma once

#include <vector>

#include "engine/core/Handle.h"
#include "game/app/Hook.h"
#include "game/app/Listeners.h"
#include "game/app/core/Single.h"

namespace engine {
class Object;
}

// Knows which windows stand over the hub, however each of them moves.
class HubWindows : public Single<HubWindows>
{
public:
    // A window tells this with its root object when it begins to show, and when it closes. Twice does no
    // harm.
    void Opened(const engine::Object& window);
    void Closed(const engine::Object& window);

    bool IsOpen(const engine::Object& window) const;
    bool IsAnyOpen() const;

    // A window has opened or closed.
    Listeners<> Changed;
    // Something asks for the player's attention: the first window, a hand, a battle that starts.
    static inline Hook<void()> HubTaken;
    // The last window has closed.
    static inline Hook<void()> HubFreed;

private:
    std::vector<engine::Handle<const engine::Object>> open;
};
