#pragma once

#include "game/app/core/clTimerBetweenValue.h"

// A number that rolls on by so many steps and lands on a chosen one.
class clTimerRandomNum
{
public:
    // At maxNum it begins again with 0; never, if that is 0.
    clTimerRandomNum(float fAllTime, int finalNum, int jumpNum, int maxNum)
        : steps(fAllTime, 0, float(jumpNum)), miFinalNum(finalNum), miBeginNum(finalNum - jumpNum),
          miMaxNum(maxNum)
    {
    }

    int run(float dt)
    {
        const int number = miBeginNum + int(steps.Run(dt));
        if (isFinished())
            return miFinalNum;
        return miMaxNum > 0 ? (number % miMaxNum + miMaxNum) % miMaxNum : number;
    }
    bool isFinished() const { return steps.isFinished(); }

private:
    clTimerBetweenValue<float> steps;
    int miFinalNum;
    int miBeginNum;
    int miMaxNum;
};
