#pragma once

#include <algorithm>

#include "game/app/core/clTimerBetweenValue.h"

// Moves a value between two ends by a clock that speeds up or slows down.
template <class Value> class clTimerChangeLerp
{
public:
    // Of the clock; 1 is as fast as time.
    struct Speeds
    {
        float begin;
        // Each second.
        float add;
        float min;
        float max;
    };

    clTimerChangeLerp(clTimerBetweenValue<Value> way, Speeds speeds) : way(way), speeds(speeds) {}

    void reset()
    {
        way.reset();
        mfCurSpeed = speeds.begin;
    }
    void reset(Value begin, Value end)
    {
        way.reset(begin, end);
        reset();
    }
    void resetTime(float time) { way.resetTime(time); }

    Value Run(float dt) { return way.Run(Advance(dt)); }
    Value RunReverse(float dt) { return way.RunReverse(Advance(dt)); }
    float getRate() const { return way.getPassRate(); }
    bool isFinished() const { return way.isFinished(); }

private:
    // The clock's seconds.
    float Advance(float dt)
    {
        mfCurSpeed = std::min(std::max(mfCurSpeed + speeds.add * dt, speeds.min), speeds.max);
        return mfCurSpeed * dt;
    }

    clTimerBetweenValue<Value> way;
    Speeds speeds;
    float mfCurSpeed = speeds.begin;
};
