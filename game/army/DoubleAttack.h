#pragma once

// For some minutes the player's troops strike with twice their force. That time also runs while he is in the
// hub.
class DoubleAttack
{
public:
    static bool IsOn();
    static void Add(int seconds);
    static void Update(float SecTime);
};
