#include "game/app/core/GameAudio.h"

#include "engine/audio/AudioSource.h"
#include "engine/render/Camera.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/data/PlayerDate.h"

static constexpr float flatVolume = 0.7f;
static constexpr float musicVolume = 0.75f;
static constexpr float musicSwell = 2;

// One that has nothing to play; they are kept from one use to the next.
static AudioSource& takeSource()
{
    static Handle<Object> holder;
    if (!holder)
        holder = &Object::create("Sounds");
    for (AudioSource* source : holder->componentsBelow<AudioSource>())
        if (!source->isPlaying())
            return *source;
    return Object::create("Sound", holder.get()).add<AudioSource>();
}

// An army can fall in one tick: more voices than a few would only be noise.
static bool isHeardAlready(const std::string& name)
{
    constexpr int mostAtOnce = 3;
    static int64_t tick = 0;
    static std::map<std::string, int> started;
    if (std::exchange(tick, Clock::get().frame()) != tick)
        started.clear();
    return ++started[name] > mostAtOnce;
}

static void play(const std::string& name, bool flat, vec3 position, float volume)
{
    if (PlayerDate::mIsMute || isHeardAlready(name))
        return;
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    if (!bundles.Has("sound/" + name, false))
        return log::warning("there is no sound " + name);

    const std::string keyPath = bundles.LoadAssetBundle("sound/" + name, false);
    AudioSource& source = takeSource();
    source.object().setWorldPosition(position);
    source.setClip(bundles.GetResource<SoundClip>(keyPath, name));
    source.flat = flat;
    source.volume = volume;
    source.play();
}

void GameAudio::PlayAudio(const std::string& name)
{
    play(name, true, vec3(0), flatVolume);
}

void GameAudio::PlayAudio(const std::string& name, vec3 position, float volume)
{
    play(name, false, position, volume);
}

static AudioSource* music()
{
    Camera* const camera = Camera::main();
    return camera ? camera->object().component<AudioSource>() : nullptr;
}

void GameAudio::PlayMusic(const std::string& name)
{
    AudioSource* const source = music();
    if (!source || (source->clip() && source->clip()->name == name))
        return;

    ABManagerDepend& bundles = ABManagerDepend::Instance();
    source->setClip(bundles.GetResource<SoundClip>(bundles.LoadAssetBundle("bg_sound/" + name, false), name));
    source->play();
    if (PlayerDate::mIsMute)
        source->pause();
    tween::value(*source, 0, musicVolume, musicSwell, [source](float volume) { source->volume = volume; });
}

void GameAudio::CamreaAudioContro(bool isMute)
{
    if (AudioSource* const source = music())
        isMute ? source->pause() : source->resume();
}
