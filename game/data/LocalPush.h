#pragma once

#include <cstdint>

enum class PushType
{
    // Stamina is full again; so are the tickets of the endless mode.
    mVit,
    mEndLess,
};

// Reminders on the player's phone. The texts of each kind take turns. Once a reminder has come true, there is
// no other of its kind on that day.
class LocalPush
{
public:
    // At the start of the game: looks whether today's reminder has come true.
    static void InFoPushVit(PushType type, bool isFull);
    // Hosts without notifications ignore it.
    static void AddPush(PushType type, int64_t inSeconds);
};
