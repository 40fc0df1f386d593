#pragma once

namespace engine {

// Whether this device has any way to the internet.
class Network
{
public:
    static bool isReachable();

    // From now on a script decides. While it says no, every read fails.
    static void script(bool reachable);
};

} // namespace engine
