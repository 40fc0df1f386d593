#pragma once

#include <cstdint>
#include <optional>

namespace engine {

// The right date, once somebody has told it. From then on the device's clock no longer counts in this run.
class KnownDate
{
public:
    // Milliseconds since 1970 in UTC.
    static void set(int64_t utcMilliseconds);
    static std::optional<int64_t> now();
};

} // namespace engine
