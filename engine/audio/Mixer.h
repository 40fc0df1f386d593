#pragma once

#include <functional>
#include <vector>

namespace engine {

class AudioSource;

// Moves the clocks of all audio sources and tells the sound device how loud each of them is.
class Mixer
{
public:
    static Mixer& get();

    // The end of a tick, when everything stands where it will be seen.
    void step(float seconds);

    // For scripts, which have no ears: called with each source that begins to play.
    std::function<void(const AudioSource&)> listener;

private:
    friend class AudioSource;

    void add(AudioSource& source);
    void remove(AudioSource& source);
    float shareOfAnother() const;
    void sendToDevice(AudioSource& source, bool begins);

    // All that play, and some that have just ended.
    std::vector<AudioSource*> sources;
};

} // namespace engine
