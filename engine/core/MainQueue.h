#pragma once

#include <functional>
#include <vector>

namespace engine {

// Messages from outside the game (host, network, window). They run first in the next tick.
class MainQueue
{
public:
    static MainQueue& get();

    void post(std::function<void()> message);
    void run();

private:
    std::vector<std::function<void()>> messages;
};

} // namespace engine
