#include "engine/audio/Mixer.h"

#include "engine/audio/AudioSource.h"
#include "engine/audio/SoundDevice.h"
#include "engine/render/Camera.h"
#include "engine/scene/Object.h"

namespace engine {

Mixer& Mixer::get()
{
    // Sources may end after everything else.
    static Mixer& mixer = *new Mixer;
    return mixer;
}

void Mixer::add(AudioSource& source)
{
    remove(source);
    sources.push_back(&source);
    if (listener)
        listener(source);
}

void Mixer::remove(AudioSource& source)
{
    std::erase(sources, &source);
}

void Mixer::step(float seconds)
{
    std::erase_if(sources,
                  [](const AudioSource* source) { return source->state == AudioSource::State::Stopped; });
    for (AudioSource* source : sources) {
        const bool begins = source->fresh;
        source->advance(seconds);
        if (source->state == AudioSource::State::Playing)
            sendToDevice(*source, begins);
    }
}

// A hundred blows at once are a storm, not a hundred times as loud as one.
float Mixer::shareOfAnother() const
{
    constexpr float clear = 9;
    const auto isOfCrowd = [](const AudioSource* source) { return !source->flat && !source->loops; };
    const auto crowd = float(std::ranges::count_if(sources, isOfCrowd));
    return std::sqrt(clear / std::max(clear, crowd));
}

void Mixer::sendToDevice(AudioSource& source, bool begins)
{
    SoundDevice& device = SoundDevice::get();
    // A loop that found no place tries again, a single sound is over before that makes sense.
    if (begins || (source.loops && source.voice == SoundDevice::nothing)) {
        const auto use = source.loops  ? SoundDevice::Use::Loop
                         : source.flat ? SoundDevice::Use::Flat
                                       : SoundDevice::Use::Placed;
        source.voice = device.start(source.sound, use);
        source.share = use == SoundDevice::Use::Placed ? shareOfAnother() : 1;
    }
    if (source.voice == SoundDevice::nothing)
        return;

    float volume = source.muted ? 0 : source.volume * source.share;
    float balance = 0;
    const Camera* const ear = source.flat ? nullptr : Camera::main();
    if (ear) {
        // Everything up to the middle of the field is as loud as it is meant to be.
        constexpr float near = 20;
        // The edges of the field lean to one side, but never leave the other ear.
        constexpr float fullyAside = 12;
        const vec3 place =
            vec3(glm::inverse(ear->object().toWorld()) * vec4(source.object().worldPosition(), 1));
        volume *= near / std::max(near, glm::length(place));
        balance = std::clamp(place.x / fullyAside, -0.6f, 0.6f);
    }
    device.adjust(source.voice, volume, balance);
}

} // namespace engine
