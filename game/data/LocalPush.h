#pragma once

#include <cstdint>

enum class PushType
{
    // Stamina is full again; so are the tickets of the endless mode.
    mVit,
    mEndLess,
};

// Reminders on the player's phone. The texts of each kind take turns.
class LocalPush
{
public:
    // The moment is in seconds since 1970, in UTC. Hosts without notifications ignore it.
    static void AddPush(PushType type, int64_t moment);
};
