#pragma once

#include <optional>
#include <string_view>

#include "game/app/host/SdkType.h"

// How a place for a video is called outside the game.
struct Placement
{
    const char* adName;
    // Sent once the reward was granted; nothing for most.
    const char* rewardEvent;

    static const Placement& Of(SdkType type);
    // Nothing for a name that no place has.
    static std::optional<SdkType> GetTypeByName(std::string_view adName);
};
