#pragma once

#include <functional>

// The miners whom an army gets for nothing at the beginning, one after the other.
class FirstMiners
{
public:
    using Create = std::function<void()>;

    FirstMiners() = default;
    FirstMiners(int count, Create create) : left(count), create(std::move(create)) {}

    void Run(float SecTime);

private:
    int left = 0;
    float time = 0.5f;
    Create create;
};
