#pragma once

#include <vector>

// A bag of numbers from 0 on. None is drawn twice before all were drawn.
class AutoContainer
{
public:
    explicit AutoContainer(int count) : count(count) {}

    int GetItem();

private:
    int count;
    std::vector<int> left;
};
