#pragma once

// Reports a new player's first and third minute in the game, whatever number of runs they take.
class FirstMinutes
{
public:
    void Count(float seconds);
    // Happens by itself once a second.
    void Store();

private:
    float notStored = 0;
};
