/*
 * Plays clips through SDL_mixer and hands out a number, the voice, for each sound it starts. Start
 * takes a free channel from the group of the use, or the one music place for long loops, and take
 * notes the new voice there. Later calls look the voice up with placeOf, so once another sound has
 * its place they find nothing and change nothing. Samples are decoded once and kept by clip.
 */
#include "engine/audio/SoundDevice.h"

#include <SDL2/SDL.h>

#include "engine/assets/Assets.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/platform/StderrMute.h"

namespace engine {

namespace {

// The first channel of each use, and how many it has.
struct Range
{
    int first, count;
};
// In the order of Use, whose value serves as index and as group number. Together they must fill
// channelCount: 8 + 16 + 8 = 32.
constexpr Range ranges[] = {{0, 8}, {8, 16}, {24, 8}};

// From this length on a loop counts as music.
constexpr float longClip = 15;

SDL_RWops* readFrom(const SoundClip& clip)
{
    // Nothing is copied here, so the clip must live as long as SDL reads from it.
    return SDL_RWFromConstMem(clip.ogg.data(), int(clip.ogg.size()));
}

std::shared_ptr<Mix_Chunk> decode(const SoundClip& clip)
{
    return {Mix_LoadWAV_RW(readFrom(clip), 1), Mix_FreeChunk};
}

bool findSpeakers()
{
    constexpr int frequency = 44100;
    constexpr int bufferedSamples = 1024;
    const StderrMute mute;
    return SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
           Mix_OpenAudio(frequency, AUDIO_S16SYS, 2, bufferedSamples) == 0;
}

} // namespace

SoundDevice& SoundDevice::get()
{
    static SoundDevice device;
    return device;
}

void SoundDevice::open()
{
    if (!findSpeakers()) {
        log::warning(std::string("the game stays silent, there is no sound device: ") + SDL_GetError());
        return;
    }
    // Before several threads need the decoder.
    Mix_Init(MIX_INIT_OGG);
    Mix_AllocateChannels(channelCount);
    // SDL counts the last channel in, so placed sounds get 8 to 23.
    for (int use = 0; use < int(std::size(ranges)); ++use)
        Mix_GroupChannels(ranges[use].first, ranges[use].first + ranges[use].count - 1, use);
    opened = true;
}

void SoundDevice::hold(bool on)
{
    if (!opened)
        return;
    // What its source has paused is passed over, or coming back from the background would set it
    // going.
    for (int i = 0; i < channelCount; ++i)
        if (!taken[i].paused)
            on ? Mix_Pause(i) : Mix_Resume(i);
    if (!taken[musicPlace].paused)
        on ? Mix_PauseMusic() : Mix_ResumeMusic();
}

SoundDevice::Sample& SoundDevice::sampleOf(const std::shared_ptr<const SoundClip>& clip, std::launch how)
{
    // A clip that is known keeps its sample. The decoder may refer to the clip from another thread
    // because the key in the map keeps it alive.
    const auto [place, isNew] = samples.try_emplace(clip);
    if (isNew)
        place->second.chunk = std::async(how, decode, std::cref(*place->first)).share();
    return place->second;
}

void SoundDevice::readAhead(const std::shared_ptr<const SoundClip>& clip)
{
    if (opened)
        sampleOf(clip, std::launch::async);
}

int SoundDevice::start(const std::shared_ptr<const SoundClip>& clip, Use use)
{
    if (!opened)
        return nothing;
    if (clip->seconds >= longClip && use == Use::Loop)
        return startMusic(clip);

    // Many equal blows or fanfares within a moment sound like one that is far too loud.
    constexpr double moment = 0.06;
    const double now = Clock::get().real();
    Sample& sample = sampleOf(clip, std::launch::deferred);
    // Waits for the thread if the clip was read ahead; otherwise the decoding happens right here.
    Mix_Chunk* const chunk = sample.chunk.get().get();
    if (!chunk) {
        if (!std::exchange(sample.isReported, true))
            log::error("sound " + clip->name + " is damaged");
        return nothing;
    }
    // After a start at 1.00 another at 1.05 is dropped, but one at 1.07 is heard, since dropped
    // ones don't move lastStart.
    if (use != Use::Loop && now - sample.lastStart < moment)
        return nothing;

    const int channel = Mix_GroupAvailable(int(use));
    if (channel < 0)
        return nothing;
    sample.lastStart = now;
    // Silent until the first adjust, so that it is never heard at the volume of the channel's
    // previous sound.
    Mix_Volume(channel, 0);
    if (Mix_PlayChannel(channel, chunk, use == Use::Loop ? -1 : 0) < 0)
        return nothing;
    return take(channel, use == Use::Loop);
}

int SoundDevice::startMusic(const std::shared_ptr<const SoundClip>& clip)
{
    Mix_HaltMusic();
    if (musicClip != clip) {
        // Freed while musicClip still holds the bytes that the old music reads from.
        Mix_FreeMusic(music);
        music = Mix_LoadMUS_RW(readFrom(*clip), 1);
        // Remembered even if loading failed, so that the same damaged clip is neither loaded nor
        // reported again.
        musicClip = clip;
        if (!music)
            log::error("music " + clip->name + " is damaged: " + SDL_GetError());
    }
    Mix_VolumeMusic(0);
    if (!music || Mix_PlayMusic(music, -1) != 0)
        return nothing;
    return take(musicPlace, true);
}

int SoundDevice::take(int place, bool loops)
{
    // Overwrites the voice that was here before, which from now on finds no place.
    taken[place] = {.voice = ++lastVoice, .loops = loops};
    return lastVoice;
}

int SoundDevice::placeOf(int voice) const
{
    // Free places hold this value, too, so the search would take one of them for a match.
    if (voice == nothing)
        return nothing;
    for (int i = 0; i < places; ++i)
        if (taken[i].voice == voice)
            return i;
    return nothing;
}

void SoundDevice::adjust(int voice, float volume, float balance)
{
    const int place = placeOf(voice);
    const int loudness = int(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
    if (place == musicPlace) {
        Mix_VolumeMusic(loudness);
    } else if (place != nothing) {
        Mix_Volume(place, loudness);
        // A balance of 0.6 gives 102 on the left and 255 on the right: one side gets quieter, the
        // other never louder.
        const auto side = [](float share) { return Uint8(std::lround(255 * std::clamp(share, 0.0f, 1.0f))); };
        Mix_SetPanning(place, side(1 - balance), side(1 + balance));
    }
}

void SoundDevice::pause(int voice, bool on)
{
    const int place = placeOf(voice);
    if (place == nothing)
        return;
    taken[place].paused = on;
    if (place == musicPlace)
        on ? Mix_PauseMusic() : Mix_ResumeMusic();
    else
        on ? Mix_Pause(place) : Mix_Resume(place);
}

void SoundDevice::stop(int voice)
{
    // A wave that is cut off crackles.
    constexpr int fadeMilliseconds = 20;
    const int place = placeOf(voice);
    if (place == nothing)
        return;
    if (place == musicPlace)
        Mix_HaltMusic();
    else if (taken[place].paused)
        Mix_HaltChannel(place);
    else
        Mix_FadeOutChannel(place, fadeMilliseconds);
    // The voice is forgotten while the fade still runs; SDL counts the channel as busy until it is
    // over.
    taken[place] = {};
}

void SoundDevice::release(int voice)
{
    const int place = placeOf(voice);
    // A single sound that plays is left alone, and its place keeps the voice until the next sound
    // takes it.
    if (place != nothing && (taken[place].loops || taken[place].paused))
        stop(voice);
}

} // namespace engine
