#pragma once

#include <cstdint>

// What stamina costs and how it grows: by the game's own values, or by those of its host.
class VitValues
{
public:
    enum class Modetypes
    {
        // The host's values.
        morvask,
        notmorvask,
    };
    static inline Modetypes type = Modetypes::notmorvask;

    static inline int MaxVit = 50;
    // The price of a battle, and what a video brings.
    static inline int reduce = 5;
    static inline int adIncrease = 15;
    // Whoever has watched more videos for stamina than that gets no other today.
    static constexpr int WatchAdNum = 9;

    // At the start of the game. Where the host is asked, its last values count until it sends others.
    static void Choose();

protected:
    // Seconds since 1970: by the device's clock, but with the host's values by the network's while it is
    // known.
    static int64_t Now();

    // Points, and the seconds that they take, while the game runs...
    static inline int increasevalue = 1;
    static inline int onlineTimeNum = 60;
    // ...and while it doesn't.
    static inline int offvaule = 1;
    static inline int TimeQuantum = 60;
};
