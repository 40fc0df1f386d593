#pragma once

namespace engine {

// Whether this device has any way to the internet.
class Network
{
public:
    static bool isReachable();

    // A script decides from now on. While the network is out of reach every read fails.
    static void script(bool reachable);
};

} // namespace engine
