#include "engine/core/MainQueue.h"

#include "engine/core/Log.h"

namespace engine {

MainQueue& MainQueue::get()
{
    static MainQueue queue;
    return queue;
}

void MainQueue::post(std::function<void()> message)
{
    messages.push_back(std::move(message));
}

void MainQueue::run()
{
    // A message may post the next one, which then waits for the next tick.
    std::vector<std::function<void()>> now;
    now.swap(messages);
    for (const auto& message : now)
        log::guarded("message from outside", message);
}

} // namespace engine
