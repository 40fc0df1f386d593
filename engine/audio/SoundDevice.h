#pragma once

#include <array>
#include <future>
#include <map>
#include <memory>

#include <SDL2/SDL_mixer.h>

namespace engine {

class SoundClip;

// What can be heard. Until it is opened, and for good where there is no device, every call does nothing.
class SoundDevice
{
public:
    static SoundDevice& get();

    // A missing device is one line in the log.
    void open();
    // Silence while the game is in the background.
    void hold(bool on);

    // Another thread decodes the sound, which would otherwise take its time when it is first played.
    void readAhead(const std::shared_ptr<const SoundClip>& clip);

    // Each use has places of its own, so that a battle never swallows the click of a button.
    enum class Use
    {
        Flat,
        Placed,
        Loop
    };

    // Returns the voice, or nothing when it can't be heard. A voice that has ended ignores all calls.
    static constexpr int nothing = -1;
    int start(const std::shared_ptr<const SoundClip>& clip, Use use);
    // Balance runs from -1, left, to 1, right.
    void adjust(int voice, float volume, float balance);
    void pause(int voice, bool on);
    void stop(int voice);
    // Nobody needs the voice any more: it rings out, or falls silent if it would never end.
    void release(int voice);

private:
    static constexpr int channelCount = 32;
    // Music is decoded while it plays. There is one place for it, behind the channels.
    static constexpr int musicPlace = channelCount;
    static constexpr int places = channelCount + 1;

    struct Sample
    {
        std::shared_future<std::shared_ptr<Mix_Chunk>> chunk;
        double lastStart = -1;
        // That it is damaged is told once.
        bool isReported = false;
    };
    struct Place
    {
        int voice = nothing;
        bool loops = false;
        bool paused = false;
    };

    int startMusic(const std::shared_ptr<const SoundClip>& clip);
    int take(int place, bool loops);
    // The place of a voice that has it still.
    int placeOf(int voice) const;
    Sample& sampleOf(const std::shared_ptr<const SoundClip>& clip, std::launch how);

    bool opened = false;
    int lastVoice = 0;
    std::array<Place, places> taken;
    std::map<std::shared_ptr<const SoundClip>, Sample> samples;
    Mix_Music* music = nullptr;
    std::shared_ptr<const SoundClip> musicClip;
};

} // namespace engine
