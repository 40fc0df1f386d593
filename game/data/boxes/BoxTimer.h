#pragma once

#include "game/app/Hook.h"

// Counts down the time until the next chest of one kind is ready.
class BoxTimer
{
public:
    explicit BoxTimer(int box) : box(box) {}

    void Count(float SecTime);

    // A chest of this kind is ready.
    static inline Hook<void(int)> Ripened;

private:
    const int box;
    float sinceSave = 0;
};
