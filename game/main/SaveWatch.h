#pragma once

// Tells the player, again and again, while his progress can't be stored.
class SaveWatch
{
public:
    void Update(float realSeconds);

private:
    float secondsToHint = 0;
};
