#pragma once

// How a fighter falls; the last hit decides.
enum class PlayDeath
{
    DeadPuTong,
    Deadfoword,
    DeadBeak,
    // Through the air.
    DeadUp,
};
