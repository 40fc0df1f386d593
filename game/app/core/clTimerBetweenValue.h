#pragma once

#include <utility>

// Moves a value of any kind from one end to the other, driven by its owner. With bLoop it swings back and
// forth for ever.
template <class Value> class clTimerBetweenValue
{
public:
    clTimerBetweenValue(float fAllTime, Value begin, Value end, bool bLoop = false)
        : mfAllTime(fAllTime), begin(begin), end(end), mbIsLoop(bLoop)
    {
    }

    // Back to the beginning, between other values if given.
    void reset()
    {
        mfCurTime = 0;
        mbIsForward = true;
        mbIsStarted = false;
        mbIsFinished = false;
    }
    void reset(Value newBegin, Value newEnd)
    {
        begin = newBegin;
        end = newEnd;
        reset();
    }
    // Another duration, without a new start.
    void resetTime(float time) { mfAllTime = time; }

    Value Run(float dt)
    {
        if (mbIsFinished)
            return end;
        mfCurTime += dt;
        if (mfCurTime >= mfAllTime)
            PassEnd();
        return GetValueByRate(getRate());
    }
    Value GetValueByRate(float rate) const { return begin + (end - begin) * rate; }

    // From 0 at the beginning to 1 at the end, whichever way it goes.
    float getRate() const
    {
        if (mbIsFinished || mfAllTime <= 0)
            return 1;
        const float part = mfCurTime / mfAllTime < 1 ? mfCurTime / mfAllTime : 1;
        return mbIsForward ? part : 1 - part;
    }
    bool isFinished() const { return mbIsFinished; }

    // The owner's own mark that he has set it going; only a reset touches it here.
    bool mbIsStarted = false;

private:
    void PassEnd()
    {
        if (!mbIsLoop || mfAllTime <= 0) {
            mbIsFinished = true;
            return;
        }
        // A long tick may cross several ends.
        while (mfCurTime >= mfAllTime) {
            mfCurTime -= mfAllTime;
            mbIsForward = !mbIsForward;
        }
    }

    float mfAllTime;
    float mfCurTime = 0;
    Value begin;
    Value end;
    bool mbIsLoop;
    bool mbIsForward = true;
    bool mbIsFinished = false;
};
