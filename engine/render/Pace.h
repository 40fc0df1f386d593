#pragma once

namespace engine {

// Turns the time between two pictures into ticks, so that a second has 60 of them on every display.
class Pace
{
public:
    // How many are due after so many seconds more.
    int ticksFor(double seconds);
    // What was owed is forgotten: the game stood still.
    void restart() { owed = 0; }

private:
    double owed = 0;
    // How many ticks a picture of this display usually lasts.
    double usual = 1;
};

} // namespace engine
