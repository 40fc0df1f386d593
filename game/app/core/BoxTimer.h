#pragma once

// Counts down the time until the next chest of one kind is ready.
class BoxTimer
{
public:
    explicit BoxTimer(int box) : box(box) {}

    void Count(float SecTime);

private:
    const int box;
    float sinceSave = 0;
};
