/*
 * Checks that an AudioSource keeps time by ticks: the clips have a length but no samples, and
 * isPlaying() is asked after a counted number of steps. Sixty ticks make a second, so half a
 * second lasts 30. Clock and scene outlive a test, which is why the objects are destroyed and the
 * clock's scale is set back to 1.
 */
#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/audio/AudioSource.h"

namespace {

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
    run(30);
    EXPECT_TRUE(source.isPlaying());
    run(1);
    EXPECT_FALSE(source.isPlaying());

    source.play();
    // Twenty ticks before the pause and ten after it make up the clip's 30; the 60 in between
    // don't count.
    run(20);
    source.pause();
    EXPECT_FALSE(source.isPlaying());
    run(60);
    source.resume();
    run(10);
    EXPECT_TRUE(source.isPlaying());
    run(2);
    EXPECT_FALSE(source.isPlaying());

    // Sound runs on while game time stands still. A hundred ticks are three rounds and ten ticks,
    // so with looping off 30 more pass the end.
    Clock::get().setScale(0);
    source.loops = true;
    source.resume();
    run(100);
    EXPECT_TRUE(source.isPlaying());
    source.loops = false;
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
    // Playing on an inactive object has no effect, and activating it later doesn't make up for it.
    source.play();
    EXPECT_FALSE(source.isPlaying());
    object.setActive(true);
    EXPECT_FALSE(source.isPlaying());

    source.playsWhenActivated = true;
    object.setActive(false);
    object.setActive(true);
    EXPECT_TRUE(source.isPlaying());
    source.setEnabled(false);
    EXPECT_FALSE(source.isPlaying());
    source.setEnabled(true);
    EXPECT_TRUE(source.isPlaying());

    object.destroy();
    step();
}
