#include "engine/core/KnownDate.h"

#include <ctime>

namespace engine {

// What is told comes late by its way through the network, and may be cut to whole seconds.
static constexpr int64_t tolerance = 2000;

// Nobody can set this clock, and it goes on while the device sleeps.
static int64_t steadyMilliseconds()
{
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return int64_t(time.tv_sec) * 1000 + time.tv_nsec / 1'000'000;
}

static std::optional<int64_t> ahead;

void KnownDate::set(int64_t utcMilliseconds)
{
    const std::optional<int64_t> before = now();
    if (!before || std::abs(*before - utcMilliseconds) > tolerance)
        ahead = utcMilliseconds - steadyMilliseconds();
}

std::optional<int64_t> KnownDate::now()
{
    return ahead ? std::optional(*ahead + steadyMilliseconds()) : std::nullopt;
}

} // namespace engine
