#pragma once

// Reports a new player's first and third minute in the game, whatever number of runs they take.
class FirstMinutes
{
public:
    void Count(float seconds);

private:
    // Stored once a second.
    float notStored = 0;
};
