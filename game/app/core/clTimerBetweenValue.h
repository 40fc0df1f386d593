#pragma once

#include <algorithm>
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
        mCurCircleTime = 0;
    }
    void reset(Value newBegin, Value newEnd)
    {
        begin = newBegin;
        end = newEnd;
        reset();
    }
    // The same, with that part of the way behind it.
    void resetRate(float rate)
    {
        reset();
        mfCurTime = mfAllTime * rate;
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
    // From the end to the beginning. Once that has passed it answers as Run does.
    Value RunReverse(float dt)
    {
        if (mbIsFinished)
            return end;
        Run(dt);
        return GetValueByRate(1 - getRate());
    }
    // A loop that stops after so many passes, at the end that it has reached.
    void SetCircleTime(int time)
    {
        mAimCircleTime = time;
        mCurCircleTime = 0;
    }
    Value RunTimeLimit(float dt)
    {
        const Value value = Run(dt);
        if (!mbIsLoop || mCurCircleTime < std::max(mAimCircleTime, 1))
            return value;
        mbIsFinished = true;
        return std::max(mAimCircleTime, 1) % 2 == 0 ? begin : end;
    }

    Value GetValueByRate(float rate) const { return begin + (end - begin) * rate; }

    // From 0 at the beginning to 1 at the end, whichever way it goes.
    float getRate() const { return mbIsFinished || mbIsForward ? getPassRate() : 1 - getPassRate(); }
    // How much of the present pass is over.
    float getPassRate() const
    {
        return mbIsFinished || mfAllTime <= 0 ? 1 : std::min(mfCurTime / mfAllTime, 1.0f);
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
            ++mCurCircleTime;
        }
    }

    float mfAllTime;
    float mfCurTime = 0;
    Value begin;
    Value end;
    bool mbIsLoop;
    bool mbIsForward = true;
    bool mbIsFinished = false;
    int mAimCircleTime = 0;
    int mCurCircleTime = 0;
};
