/*
 * Answers from the device's own list of network interfaces, without sending anything. A value set
 * by script wins from then on; otherwise the list is looked through again at most every two
 * seconds and the last answer serves in between.
 */
#include "engine/net/Network.h"

#include <ifaddrs.h>
#include <net/if.h>

#include "engine/core/Clock.h"

namespace engine {

namespace {

std::optional<bool> scripted;

bool hasConnection()
{
    ifaddrs* all = nullptr;
    if (getifaddrs(&all) != 0)
        return false;
    bool found = false;
    for (const ifaddrs* one = all; one && !found; one = one->ifa_next) {
        const bool isOn = (one->ifa_flags & IFF_UP) && (one->ifa_flags & IFF_RUNNING);
        // An interface without an address has a null ifa_addr, so that is tested before the
        // family.
        const bool hasAddress =
            one->ifa_addr && (one->ifa_addr->sa_family == AF_INET || one->ifa_addr->sa_family == AF_INET6);
        found = isOn && hasAddress && !(one->ifa_flags & IFF_LOOPBACK);
    }
    freeifaddrs(all);
    return found;
}

} // namespace

bool Network::isReachable()
{
    if (scripted)
        return *scripted;

    // The game asks in every tick; the device changes its mind seldom.
    constexpr double seconds = 2;
    static double nextLook = 0;
    static bool reachable = false;
    if (Clock::get().real() >= nextLook) {
        nextLook = Clock::get().real() + seconds;
        reachable = hasConnection();
    }
    return reachable;
}

void Network::script(bool reachable)
{
    scripted = reachable;
}

} // namespace engine
