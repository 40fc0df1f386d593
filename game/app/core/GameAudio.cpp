/*
 * Plays sounds by name through a growing set of reusable sources, and the music through the source
 * on the main camera. Nearly every sound goes through play, which tests the mute switch and the
 * count for this tick, loads the clip, sets up a free source and returns it so that FadeIn and
 * PlayAudioxunhuan can change it further. A long flat sound also lowers the music, which swell
 * brings back later. PlayMusic and the pause switch reach the music's source directly.
 */
#include "game/app/core/GameAudio.h"

#include "engine/audio/AudioSource.h"
#include "engine/audio/SoundDevice.h"
#include "engine/render/Camera.h"
#include "game/app/Switches.h"
#include "game/app/panels/ABManagerDepend.h"

static constexpr float flatVolume = 0.7f;
static constexpr float fadeFrom = 0.1f;
static constexpr float fadeTo = 0.6f;
static constexpr float fadeSeconds = 0.5f;
static constexpr float mAudioVolume = 0.5f;
static constexpr float musicSwell = 2;
// Whatever is that long is a tune of its own.
static constexpr float jingle = 2;
static constexpr float musicUnderJingle = 0.15f;

static const std::string click = "onclick";
static constexpr double clickLasts = 1;
// In game time.
static double clickEnds = 0;

// Sources are kept from one use to the next.
static Object& sources()
{
    static Handle<Object> holder;
    // The handle turns empty when the object is destroyed, and the next call then makes a new one.
    if (!holder)
        holder = &Object::create("Sounds");
    return *holder;
}

// One that has nothing to play.
static AudioSource& takeSource()
{
    // A source is free as soon as it has stopped, so whoever keeps a pointer to one must expect it
    // to play something else later. A new source is made only when all are busy.
    for (AudioSource* source : sources().componentsBelow<AudioSource>())
        if (!source->isPlaying())
            return *source;
    return Object::create("Sound", &sources()).add<AudioSource>();
}

static bool isPlaying(const AudioSource& source, const std::string& name)
{
    return source.isPlaying() && source.clip()->name == name;
}

// An army can fall in one tick: more voices than a few would only be noise. Of a flat sound, a second one
// would only make the first twice as loud.
static bool isHeardAlready(const std::string& name, bool flat)
{
    const int mostAtOnce = flat ? 1 : 3;
    static int64_t tick = 0;
    static std::map<std::string, int> started;
    if (std::exchange(tick, Clock::get().frame()) != tick)
        started.clear();
    // Placed and flat calls of a name share one count, and refused calls raise it too. The fourth
    // placed call in a tick is the first to be refused, as 4 > 3.
    return ++started[name] > mostAtOnce;
}

// Null without a main camera, or when that has no source; the callers then leave the music alone.
static AudioSource* music()
{
    Camera* const camera = Camera::main();
    return camera ? camera->object().component<AudioSource>() : nullptr;
}

static void swell(AudioSource& music, float from, float wait)
{
    static TweenHandle last;
    // One handle serves all swells: without the cancel, an earlier one that still waits would
    // raise the volume in the middle of a new jingle.
    last.cancel();
    music.volume = from;
    // The volume stays at from during the wait. A jingle of 3 seconds holds the music at 0.15 for
    // 3 seconds, and 2 seconds later it is back at 0.5.
    last = tween::value(music, from, mAudioVolume, musicSwell, [&music](float volume) {
               music.volume = volume;
           }).delay(wait);
}

// Without a place it sounds the same everywhere. Nothing when it isn't heard.
static AudioSource* play(const std::string& name, float volume, std::optional<vec3> place = {})
{
    // The mute switch is tested first, so muted calls don't add to the tick's count.
    if (Switches::mIsMute || isHeardAlready(name, !place))
        return nullptr;
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    if (!bundles.Has("sound/" + name, false)) {
        log::warning("there is no sound " + name);
        return nullptr;
    }

    const std::string keyPath = bundles.LoadAssetBundle("sound/" + name, false);
    const auto clip = bundles.GetResource<SoundClip>(keyPath, name);
    if (!clip)
        return nullptr;
    AudioSource& source = takeSource();
    source.object().setWorldPosition(place.value_or(vec3(0)));
    source.setClip(clip);
    // The source may come from an earlier sound, so its settings are all written anew. Without
    // this reset of loops, a source once used by PlayAudioxunhuan would repeat its next sound for
    // ever.
    source.flat = !place;
    source.loops = false;
    source.volume = volume;
    source.play();
    // Only a click that really starts moves this time, whichever method asked for it, so a
    // PlayClick holds back a following PlaySingleClick too.
    if (name == click)
        clickEnds = Clock::get().scaled() + clickLasts;
    if (AudioSource* const below = music(); below && !place && source.clip()->seconds > jingle)
        swell(*below, musicUnderJingle, source.clip()->seconds);
    return &source;
}

void GameAudio::ReadAhead()
{
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    const std::string folder = "single/sound/";
    for (const std::string& keyPath : bundles.Below(folder)) {
        bundles.LoadAssetBundleWithKeyPath(keyPath);
        // What follows the folder in the key path is the clip's name: "single/sound/onclick" gives
        // "onclick".
        const auto clip = bundles.GetResource<SoundClip>(keyPath, keyPath.substr(folder.size()));
        if (clip && clip->seconds > jingle)
            SoundDevice::get().readAhead(clip);
    }
}

void GameAudio::PlayAudio(const std::string& name)
{
    play(name, flatVolume);
}

void GameAudio::PlayAudio(const std::string& name, vec3 position, float volume)
{
    play(name, volume, position);
}

void GameAudio::FadeIn(const std::string& name)
{
    AudioSource* const source = play(name, fadeFrom);
    if (!source)
        return;
    tween::value(*source, fadeFrom, fadeTo, fadeSeconds, [source, name](float volume) {
        // A short sound may have left its source to another.
        if (isPlaying(*source, name))
            source->volume = volume;
    }).ease(Ease::Linear);
}

void GameAudio::PlayAudioxunhuan(const std::string& name, float seconds)
{
    AudioSource* const source = play(name, 1);
    if (!source)
        return;
    // Set after play, which has just switched looping off. The stop below names the source as its
    // owner, so it is dropped if the source is destroyed first.
    source->loops = true;
    Scheduler::get().after(
        seconds, [source] { source->stop(); }, source);
}

void GameAudio::PlayClick()
{
    PlayAudio(click);
}

void GameAudio::PlaySingleClick()
{
    if (Clock::get().scaled() >= clickEnds)
        PlayClick();
}

void GameAudio::PlayAtCamera(const std::string& name)
{
    const Camera* const camera = Camera::main();
    // Giving a place, even the camera's own, keeps the sound out of the flat rules: three may
    // start in one tick, and a long one doesn't lower the music.
    PlayAudio(name, camera ? camera->object().worldPosition() : vec3(0), 1);
}

void GameAudio::PlayMusic(const std::string& name)
{
    AudioSource* const source = music();
    if (!source)
        return;

    ABManagerDepend& bundles = ABManagerDepend::Instance();
    source->setClip(bundles.GetResource<SoundClip>(bundles.LoadAssetBundle("bg_sound/" + name, false), name));
    source->play();
    // Started and then paused, not skipped, so that CamreaAudioContro can resume it when the
    // player switches the sound on.
    if (Switches::mIsMute)
        source->pause();
    // Also cancels a swell that is still waiting for the end of a jingle.
    swell(*source, 0, 0);
}

void GameAudio::CamreaAudioContro(bool isMute)
{
    if (AudioSource* const source = music())
        isMute ? source->pause() : source->resume();
}
