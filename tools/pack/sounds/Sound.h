#pragma once

#include <string>

#include "tools/pack/Source.h"

// A sound or a piece of music, ready to be played.
struct Sound
{
    std::string ogg;
    double seconds = 0;

    // From layers of plain waves, one line each.
    static Sound synthesise(const Source& layers);
    // From notes.
    static Sound perform(const Source& tune);
};
