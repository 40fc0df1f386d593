/*
 * Keeps the state and clock of one source, while the mixer moves that clock and talks to the
 * device about volume. Play enters the source into the mixer's list, and advance counts the time
 * until the clip is over or starts again. Stopping only changes the state and gives up the voice;
 * the mixer drops stopped sources in its next step.
 */
#include "engine/audio/AudioSource.h"

#include "engine/assets/Attributes.h"
#include "engine/assets/Bundle.h"
#include "engine/audio/Mixer.h"
#include "engine/audio/SoundDevice.h"
#include "engine/scene/Object.h"

namespace engine {

AudioSource::~AudioSource()
{
    end();
    // The mixer holds a bare pointer, which must not outlive the source.
    Mixer::get().remove(*this);
}

void AudioSource::setClip(std::shared_ptr<const SoundClip> clip)
{
    end();
    sound = std::move(clip);
}

void AudioSource::play()
{
    // Comes before the checks, so even a call that can't play silences what was heard.
    stop();
    if (!sound || !isEnabled() || !object().isActive())
        return;
    state = State::Playing;
    time = 0;
    fresh = true;
    Mixer::get().add(*this);
}

void AudioSource::stop()
{
    state = State::Stopped;
    SoundDevice::get().stop(std::exchange(voice, SoundDevice::nothing));
}

void AudioSource::end()
{
    state = State::Stopped;
    SoundDevice::get().release(std::exchange(voice, SoundDevice::nothing));
}

void AudioSource::pause()
{
    if (state != State::Playing)
        return;
    state = State::Paused;
    SoundDevice::get().pause(voice, true);
}

void AudioSource::resume()
{
    if (state == State::Stopped)
        play();
    if (state != State::Paused)
        return;
    state = State::Playing;
    SoundDevice::get().pause(voice, false);
}

void AudioSource::advance(float seconds)
{
    if (state != State::Playing)
        return;
    // The tick in which a clip begins doesn't count, so its first advance leaves the time at 0.
    if (!std::exchange(fresh, false))
        time += seconds;
    // Sixty ticks may add up to a hair less than a second.
    constexpr double tolerance = 1e-4;
    if (time + tolerance < sound->seconds)
        return;
    // Keeps the overshoot: 1.02 seconds into a clip of 1, the loop goes on at 0.02. A clip without
    // length ends instead.
    if (loops && sound->seconds > 0)
        time = std::fmod(time, double(sound->seconds));
    else
        end();
}

void AudioSource::setEnabled(bool on)
{
    if (on == isEnabled())
        return;
    Component::setEnabled(on);
    if (!on)
        end();
    else if (playsWhenActivated)
        play();
}

void AudioSource::activated()
{
    if (playsWhenActivated)
        play();
}

void AudioSource::deactivated()
{
    end();
}

void AudioSource::read(const pugi::xml_node& node)
{
    if (attribute::has(node, "clip"))
        sound = AssetSource::get().sound(attribute::text(node, "clip"));
    volume = attribute::number(node, "volume", volume);
    loops = attribute::flag(node, "loops", loops);
    flat = attribute::flag(node, "flat", flat);
    playsWhenActivated = attribute::flag(node, "plays", playsWhenActivated);
}

} // namespace engine
