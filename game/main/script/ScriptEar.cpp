/*
 * Collects clip names through the mixer's listener, which is cleared at the end because it holds
 * this object's address.
 */
#include "game/main/script/ScriptEar.h"

#include <utility>

#include "engine/audio/AudioSource.h"
#include "engine/audio/Mixer.h"

ScriptEar::ScriptEar()
{
    Mixer::get().listener = [this](const AudioSource& source) { heard.push_back(source.clip()->name); };
}

ScriptEar::~ScriptEar()
{
    Mixer::get().listener = nullptr;
}

std::vector<std::string> ScriptEar::take()
{
    return std::exchange(heard, {});
}
