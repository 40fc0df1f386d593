#pragma once

namespace engine {

// Keeps a window fluent: draws more coarsely when it shows too few pictures, and more finely again once the
// machine has had time to spare for a while.
class SpeedWatch
{
public:
    // The pictures that the display shows in a second; 0 where it doesn't say. A slow one is no slow machine.
    void setDisplay(int picturesPerSecond);
    // One picture was shown, so many ticks after the last.
    void countPicture(int ticks);
    // Of the last few seconds; 0 without a window.
    static int picturesPerSecond() { return latestRate; }

private:
    void judge();

    inline static int latestRate = 0;
    // Ticks after which it judges, and the pictures that the display can show in that time.
    static constexpr int period = 3 * 60;
    int possible = period;
    int watched = 0;
    int pictures = 0;

    // Ticks for which it has been fluent, and for which it must be before the next attempt. An attempt that
    // fails makes the next one wait longer.
    int calm = 0;
    int patience = 600;
    bool hasRisen = false;
};

} // namespace engine
