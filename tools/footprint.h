#pragma once

#include <fstream>

#include <unistd.h>

#include "engine/scene/Object.h"
#include "engine/scene/World.h"

// What the game takes up. Neither may grow with the time that it runs.
inline double usedMegabytes()
{
    long total = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> total >> resident;
    return double(resident) * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

inline size_t countObjects(const engine::Object& top = engine::World::get().root())
{
    size_t count = 1;
    for (size_t i = 0; i < top.childCount(); ++i)
        count += countObjects(top.child(i));
    return count;
}
