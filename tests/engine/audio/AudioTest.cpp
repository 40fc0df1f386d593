/*
 * Checks audio sources twice: without a device, where playing is a matter of counting ticks, and
 * with SDL's dummy driver, where the mixed sound itself is measured. For the second, a looping hum
 * is moved, muted, paused and held, while a callback on the mixer's output stores the peak of each
 * ear. Each change is turned into a word, and the finished sentence goes to the error stream of a
 * child process, where the death test compares it.
 */
#include "tests/Common.h"

#include <atomic>

#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>

#include "engine/Engine.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/SoundDevice.h"
#include "engine/render/Camera.h"

namespace {

// The clip has no sound in it; without a device its length is all that counts.
std::shared_ptr<const SoundClip> clipOf(float seconds)
{
    return std::make_shared<SoundClip>("clip", std::vector<unsigned char>(), seconds);
}

void run(int ticks)
{
    for (int i = 0; i < ticks; ++i)
        step();
}

} // namespace

// Nothing can be heard here, yet everything takes its time.
TEST(Audio, SourcesFollowTheClockWithoutADevice)
{
    Object& object = Object::create("source");
    AudioSource& source = object.add<AudioSource>();
    source.play();
    EXPECT_FALSE(source.isPlaying());

    source.setClip(clipOf(0.5f));
    source.play();
    // Sixty ticks make a second, so half a second lasts 30 ticks and is over with the next one.
    run(30);
    EXPECT_TRUE(source.isPlaying());
    run(1);
    EXPECT_FALSE(source.isPlaying());

    source.play();
    run(20);
    source.pause();
    EXPECT_FALSE(source.isPlaying());
    // The pause is longer than the whole clip but uses up none of it: 20 ticks before and 10 after
    // make the 30 that still play.
    run(60);
    source.resume();
    run(10);
    EXPECT_TRUE(source.isPlaying());
    run(2);
    EXPECT_FALSE(source.isPlaying());

    // Sources go on while the clock of the game stands still.
    Clock::get().setScale(0);
    source.loops = true;
    // Resuming also starts a source that has run to its end.
    source.resume();
    // A hundred ticks are more than three rounds of the clip, so it must have begun anew.
    run(100);
    EXPECT_TRUE(source.isPlaying());
    source.loops = false;
    // Without the loop, the round under way is the last, and it has at most 30 ticks left.
    run(30);
    EXPECT_FALSE(source.isPlaying());
    Clock::get().setScale(1);

    object.destroy();
    step();
}

TEST(Audio, SourcesEndAndBeginWithTheirObjects)
{
    Object& object = Object::create("source");
    AudioSource& source = object.add<AudioSource>();
    source.setClip(clipOf(1));
    source.play();
    object.setActive(false);
    EXPECT_FALSE(source.isPlaying());
    // Playing on an inactive object is not made up for later: the source is still silent once the
    // object is active again.
    source.play();
    EXPECT_FALSE(source.isPlaying());
    object.setActive(true);
    EXPECT_FALSE(source.isPlaying());

    source.playsWhenActivated = true;
    object.setActive(false);
    object.setActive(true);
    EXPECT_TRUE(source.isPlaying());
    // Switching the component off and on works like doing so with its object, and starts it anew.
    source.setEnabled(false);
    EXPECT_FALSE(source.isPlaying());
    source.setEnabled(true);
    EXPECT_TRUE(source.isPlaying());

    object.destroy();
    step();
}

namespace {

// A second of a loud hum, as a wave file: one channel of 16 bits.
std::shared_ptr<const SoundClip> hum()
{
    constexpr uint32_t frequency = 44100;
    constexpr uint32_t size = frequency * 2;
    // Eleven words of 4 bytes make the 44 bytes of the head. Some hold two fields of 16 bits, the
    // lower half first: 0x10001 is format 1 with one channel, 0x100002 is 2 bytes a frame with 16
    // bits a sample. This needs a little-endian machine.
    constexpr uint32_t head[] = {0x46464952 /* RIFF */,
                                 size + 36,
                                 0x45564157 /* WAVE */,
                                 0x20746D66 /* fmt */,
                                 16,
                                 0x10001,
                                 frequency,
                                 frequency * 2,
                                 0x100002,
                                 0x61746164 /* data */,
                                 size};
    std::vector<unsigned char> wave(sizeof head + size);
    std::memcpy(wave.data(), head, sizeof head);
    for (uint32_t i = 0; i < frequency; ++i) {
        // A hundred samples up and a hundred down make a square wave of 44100 / 200, about 220
        // waves a second.
        const int16_t sample = i % 200 < 100 ? 16000 : -16000;
        std::memcpy(&wave[sizeof head + i * 2], &sample, sizeof sample);
    }
    return std::make_shared<SoundClip>("hum", wave, 1.0f);
}

// The loudest moment of the latest piece for each ear.
std::atomic<int> loudest[2];
std::atomic<int> measured;

// Called by the mixer with the finished mix. Samples of 16 bits alternate between left and right,
// so the parity of the index picks the ear. The peaks begin at 0, so negative samples don't count.
void measure(void*, Uint8* stream, int size)
{
    const auto samples = reinterpret_cast<const int16_t*>(stream);
    int now[2] = {};
    for (int i = 0; i < size / 2; ++i)
        now[i % 2] = std::max<int>(now[i % 2], samples[i]);
    loudest[0] = now[0];
    loudest[1] = now[1];
    // Counted last, so that whoever sees the new number finds both peaks already stored.
    ++measured;
}

// The device fetches its sound in pieces of 23 milliseconds.
void waitForPieces(int count)
{
    // Counts from the present number on, so that older pieces are not taken for new ones.
    const int end = measured + count;
    while (measured < end)
        SDL_Delay(1);
}

std::string listen()
{
    step();
    // The end of what was heard before comes first.
    waitForPieces(6);
    const int left = loudest[0], right = loudest[1];
    // Silence is asked first. After that an ear must be a fifth louder than the other to be named;
    // smaller differences count as both.
    return left + right == 0    ? "silence "
           : left > right * 1.2 ? "left "
           : right > left * 1.2 ? "right "
                                : "both ";
}

void useASoundDevice()
{
    // The driver has to be chosen before the device is opened. The dummy one needs no hardware but
    // still fetches sound.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    SoundDevice::get().open();
    Mix_SetPostMix(measure, nullptr);

    Object::create("camera").add<Camera>();
    Object& object = Object::create("source");
    AudioSource& source = object.add<AudioSource>();
    source.setClip(hum());
    source.loops = true;
    source.play();

    std::string heard;
    object.setPosition({-10, 0, 5});
    heard += listen();
    object.setPosition({10, 0, 5});
    heard += listen();
    // The source is still far to the right, so hearing both ears shows that a flat one ignores its
    // place.
    source.flat = true;
    heard += listen();
    source.muted = true;
    heard += listen();
    source.muted = false;
    source.pause();
    heard += listen();
    source.resume();
    heard += listen();
    SoundDevice::get().hold(true);
    heard += listen();
    SoundDevice::get().hold(false);
    heard += listen();
    object.destroy();
    heard += listen();
    // EXPECT_EXIT compares what the child process writes to its error stream.
    std::fprintf(stderr, "heard: %s", heard.c_str());
    std::exit(0);
}

} // namespace

TEST(AudioDeathTest, IsHeardWhereItBelongs)
{
    // In this style the child starts the test program afresh instead of going on from a fork,
    // which suits code that starts threads.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    EXPECT_EXIT(useASoundDevice(), testing::ExitedWithCode(0),
                "heard: left right both silence silence both silence both silence ");
}
