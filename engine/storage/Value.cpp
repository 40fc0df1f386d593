/*
 * Computes the checksum that tells whether a stored key or value has changed, byte by byte and in
 * the machine's own byte order.
 */
#include "engine/storage/Value.h"

namespace engine {

static uint64_t mix(uint64_t sum, const void* bytes, size_t count)
{
    const auto* byte = static_cast<const unsigned char*>(bytes);
    for (size_t i = 0; i < count; ++i)
        sum = (sum ^ byte[i]) * 0x100000001B3ull;
    return sum;
}

int64_t checksum(const std::string& key, const Value& value)
{
    uint64_t sum = mix(0xCBF29CE484222325ull, key.c_str(), key.size() + 1);
    const size_t kind = value.index();
    // A whole 0 and a decimal 0.0 have the same bytes; only the kind tells them apart.
    sum = mix(sum, &kind, 1);
    if (const auto* text = std::get_if<std::string>(&value))
        sum = mix(sum, text->data(), text->size());
    else if (const auto* whole = std::get_if<int64_t>(&value))
        sum = mix(sum, whole, sizeof *whole);
    else
        sum = mix(sum, &std::get<double>(value), sizeof(double));
    return int64_t(sum);
}

} // namespace engine
