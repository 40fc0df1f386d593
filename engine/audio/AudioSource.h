#pragma once

#include <memory>

#include "engine/assets/Assets.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays one clip at a time from the place of its object. Its clock is the game's, not the sound device's: a
// clip of one second ends after a second of ticks, whether anybody can hear it or not.
class AudioSource : public Component
{
public:
    ~AudioSource() override;

    const std::shared_ptr<const SoundClip>& clip() const { return sound; }
    // Ends what plays.
    void setClip(std::shared_ptr<const SoundClip> clip);

    // From the beginning.
    void play();
    void stop();
    // Keeps the place in the clip. Resume goes on from there, or from the beginning if nothing was paused.
    void pause();
    void resume();
    bool isPlaying() const { return state == State::Playing; }

    // All of these can change while a clip plays.
    float volume = 1;
    bool loops = false;
    bool muted = false;
    // Heard everywhere the same; otherwise the farther from the main camera, the quieter.
    bool flat = false;
    // Starts whenever the source is switched on, by itself or with its object.
    bool playsWhenActivated = false;

    void setEnabled(bool on) override;
    void read(const pugi::xml_node& node) override;
    void activated() override;
    void deactivated() override;

private:
    friend class Mixer;

    enum class State
    {
        Stopped,
        Playing,
        Paused
    };

    void advance(float seconds);
    // Ends without cutting off a sound that is nearly over, since pools take their sources back early.
    void end();

    std::shared_ptr<const SoundClip> sound;
    State state = State::Stopped;
    double time = 0;
    // Began in this tick.
    bool fresh = false;
    // What the sound device knows it by.
    int voice = -1;
    // Of its volume, as many others were heard when it began.
    float share = 1;
};

} // namespace engine
