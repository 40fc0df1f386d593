#pragma once

#include <map>
#include <set>
#include <string>

#include "engine/storage/Value.h"

namespace engine {

// What can still be read of a damaged settings file. It goes through the file's pages one by one and
// needs no page to find another, so that a broken page takes only its own entries with it.
struct Salvage
{
    explicit Salvage(const std::string& file);

    std::map<std::string, Value> entries;
    // Keys whose values are gone.
    std::set<std::string> lost;
};

} // namespace engine
