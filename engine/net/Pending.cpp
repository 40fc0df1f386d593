// Stands in until reads from the network are built; goes when Http.cpp and Network.cpp come.
#include "engine/net/Http.h"
#include "engine/net/Network.h"

#if !__has_include("engine/net/Http.cpp")

#include "engine/core/MainQueue.h"

namespace engine {

Http& Http::get()
{
    static Http http;
    return http;
}

void Http::read(const std::string&, Done done, float, size_t)
{
    MainQueue::get().post([done = std::move(done)] { done(std::nullopt); });
}

static bool reachable = true;

bool Network::isReachable()
{
    return reachable;
}

void Network::script(bool on)
{
    reachable = on;
}

} // namespace engine

#endif
