#pragma once

#include <cstdint>
#include <string>
#include <variant>

namespace engine {

// What an entry of the settings can hold.
using Value = std::variant<int64_t, double, std::string>;

// Stored beside each entry, since the database itself doesn't notice a changed letter.
int64_t checksum(const std::string& key, const Value& value);

} // namespace engine
