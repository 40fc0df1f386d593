#pragma once

#include <utility>
#include <vector>

// Moves a value through a row of nodes, and touches each of them.
template <class Value> class clTimerLineValue
{
public:
    // The seconds are those from each node to the next.
    clTimerLineValue(std::vector<Value> nodes, std::vector<float> seconds)
        : nodes(std::move(nodes)), mTimeList(std::move(seconds))
    {
    }

    Value Run(float dt)
    {
        if (isFinished())
            return nodes.back();
        mCurTime += dt;
        if (const float length = mTimeList.at(mCurIndex); mCurTime < length)
            return nodes[mCurIndex] + (nodes[mCurIndex + 1] - nodes[mCurIndex]) * (mCurTime / length);
        mCurTime = 0;
        return nodes[++mCurIndex];
    }
    bool isFinished() const { return mCurIndex + 1 >= nodes.size(); }

private:
    std::vector<Value> nodes;
    std::vector<float> mTimeList;
    std::size_t mCurIndex = 0;
    float mCurTime = 0;
};
