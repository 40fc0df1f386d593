/*
 * Checks how tweens start, end, fail and are dropped, on one fresh object per test and with sixty
 * ticks to the second. The callback given to then() is counted, since it has to run once at the
 * end and not at all after a cancel or the object's destruction.
 */
#include "tests/Common.h"

#include "tests/engine/SceneTest.h"

namespace {

class TweenTest : public SceneTest
{
protected:
    Object& object = Object::create("object");
};

} // namespace

TEST_F(TweenTest, EndsExactlyAndBeforeDelayedCalls)
{
    object.setScale(0);
    vec3 seen(0);
    Scheduler::get().after(0.2f, [&] { seen = object.scale(); });
    tween::scale(object, 1, 0.2f).ease(Ease::OutBack);
    run(12);
    EXPECT_EQ(object.scale(), vec3(1));
    EXPECT_EQ(seen, vec3(1));
}

TEST_F(TweenTest, ReadsItsFirstValueAfterItsDelay)
{
    tween::positionX(object, 10, 0.1f).ease(Ease::Linear).delay(0.1f);
    tween::positionY(object, 1, 0);
    // The delay takes six ticks, so x hasn't moved yet, while the tween of length 0 has already
    // set y.
    run(5);
    EXPECT_EQ(object.position(), vec3(0, 1, 0));
    object.setPosition({4, 2, 3});
    run(4);
    // Nine ticks are three past the delay, halfway from the 4 set meanwhile to 10: 7. The tween
    // writes x alone, so y and z keep their new values.
    EXPECT_NEAR(object.position().x, 7, 1e-4);
    run(3);
    EXPECT_EQ(object.position(), vec3(10, 2, 3));
}

TEST_F(TweenTest, RunsThereAndBackOnHiddenObjects)
{
    object.setActive(false);
    int done = 0;
    tween::scale(object, 2, 0.1f).thereAndBack(2).then([&] { ++done; });
    run(6);
    EXPECT_EQ(object.scale(), vec3(2));
    run(6);
    EXPECT_EQ(object.scale(), vec3(1));
    EXPECT_EQ(done, 1);
}

TEST_F(TweenTest, CanBeCancelledAndOutlived)
{
    int done = 0;
    TweenHandle handle = tween::scale(object, 2, 0.1f).ease(Ease::Linear).then([&] { ++done; });
    run(3);
    handle.cancel();
    run(10);
    // Cancelling after three of six ticks leaves the value where it was, halfway from 1 to 2.
    EXPECT_FLOAT_EQ(object.scale().x, 1.5f);
    EXPECT_FALSE(handle.isRunning());

    tween::scale(object, 2, 0.1f).then([&] { ++done; });
    object.destroy();
    run(10);
    EXPECT_EQ(done, 0);
}

TEST_F(TweenTest, EndsWhenItFails)
{
    int done = 0;
    tween::value(object, 0, 1, 1, [](float) { throw std::runtime_error("no such picture"); }).then([&] {
        ++done;
    });
    run(10);
    // The exception doesn't leave step(): it is logged once, the tween ends with it, and then()
    // still runs.
    EXPECT_EQ(done, 1);
    expectErrors(1);
}

TEST_F(TweenTest, OfRealTimeGoesOnWhileTheGameStands)
{
    tween::scale(object, 2, 0.1f);
    tween::positionX(object, 2, 0.1f).realTime();
    Clock::get().setScale(0);
    run(10);
    Clock::get().setScale(1);
    EXPECT_EQ(object.scale(), vec3(1));
    EXPECT_EQ(object.position().x, 2);
}
