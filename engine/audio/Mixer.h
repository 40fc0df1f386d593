#pragma once

#include <vector>

#include "engine/core/Handle.h"

namespace engine {

class AudioSource;
class Object;

// Moves the clocks of all audio sources and tells the sound device how loud each of them is.
class Mixer
{
public:
    static Mixer& get();

    // The end of a tick, when everything stands where it will be seen.
    void step(float seconds);

private:
    friend class AudioSource;

    void add(AudioSource& source);
    void remove(AudioSource& source);
    void sendToDevice(AudioSource& source, bool begins);
    Object* findEar();

    // All that play, and some that have just ended.
    std::vector<AudioSource*> sources;
    Handle<Object> ear;
};

} // namespace engine
