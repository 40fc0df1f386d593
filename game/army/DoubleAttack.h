#pragma once

// For some minutes the player's troops strike with twice their force. That time also runs while he is in the
// hub.
class DoubleAttack
{
public:
    static constexpr int mostSeconds = 360;

    static bool IsOn();
    static int SecondsLeft();
    static void Add(int seconds);
    // What a video or a chest of the hub grants.
    static void Double_attackCallBreak();
    static void Update(float SecTime);
};
