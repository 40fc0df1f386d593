#pragma once

#include "engine/core/Handle.h"

namespace engine {
class Object;
}

// Somebody of the player's army marches through the scenery now and then, one at a time.
class HubMarchers
{
public:
    // The hub opens: the first one comes after a while.
    void Begin();
    // The hub closes: whoever is on his way vanishes.
    void End();
    void Run(float SecTime);

private:
    void Send();

    float seconds = 0;
    float wait = 0;
    engine::Handle<engine::Object> marcher;
};
