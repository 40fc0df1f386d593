#pragma once

#include <cmath>

// The height of something that falls to the ground and may bounce there.
class clTimerGravity
{
public:
    enum class TE_TYPE
    {
        eNoneBounce,
        eBounceWithoutWaste,
        // Each bounce loses that much speed, or that part of it.
        eBounceWithFixedWaste,
        eBounceWithRateWaste,
    };

    struct Fall
    {
        float beginHigh;
        float endHigh;
        // Upwards.
        float initSpeed;
        float addSpeed;
        TE_TYPE type = TE_TYPE::eNoneBounce;
        float waste = 0;
        // A bounce that is no faster ends it.
        float minSpeed = 0;
    };

    explicit clTimerGravity(const Fall& fall) : fall(fall) {}

    float run(float dt)
    {
        if (mbFinished)
            return fall.endHigh;
        mfCurSpeed += fall.addSpeed * dt;
        mfCurHigh += mfCurSpeed * dt;
        if (mfCurHigh <= fall.endHigh)
            Land();
        return mfCurHigh;
    }
    void reset() { *this = clTimerGravity(fall); }
    bool isFinished() const { return mbFinished; }

private:
    void Land()
    {
        mfCurHigh = fall.endHigh;
        if (fall.type == TE_TYPE::eBounceWithoutWaste) {
            mfCurSpeed = -mfCurSpeed;
            return;
        }
        const float speed = std::abs(mfCurSpeed);
        mfCurSpeed = speed - (fall.type == TE_TYPE::eBounceWithRateWaste ? speed * fall.waste : fall.waste);
        mbFinished = fall.type == TE_TYPE::eNoneBounce || mfCurSpeed <= fall.minSpeed;
    }

    Fall fall;
    float mfCurHigh = fall.beginHigh;
    float mfCurSpeed = fall.initSpeed;
    bool mbFinished = false;
};
