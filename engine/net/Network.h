#pragma once

#include <optional>

namespace engine {

// Whether this device has any way to the internet.
class Network
{
public:
    static bool isReachable();

    // A script decides from now on, or the device again when nothing is given. While the network is out of
    // reach every read fails.
    static void script(std::optional<bool> reachable);
};

} // namespace engine
