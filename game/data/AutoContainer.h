#pragma once

#include <vector>

// A bag of numbers. None is drawn twice before it was put back.
class AutoContainer
{
public:
    // With the numbers from 0 on.
    explicit AutoContainer(int count = 0);
    void Add(int item) { mBaseContainer.push_back(item); }

    bool CheckHaveItem() const { return !mBaseContainer.empty(); }
    // -1 from an empty bag.
    int GetItem();
    // It counts as drawn.
    void Except(int item);

    // One that was drawn, or all of them.
    void Back(int item);
    void Reset();

private:
    std::vector<int> mBaseContainer;
    std::vector<int> mHaveUsed;
};
