#pragma once

// Reports a new player's first and third minute in the game, whatever number of runs they take.
class FirstMinutes
{
public:
    void Count(float seconds);
    // Happens by itself once a second, and when a minute is reached.
    void Store();

private:
    static constexpr float storeSeconds = 1;

    float notStored = 0;
    float untilStore = storeSeconds;
};
