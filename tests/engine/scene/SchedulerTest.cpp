/*
 * Lets calls and routines add letters to a text and compares it after a known number of ticks, 60
 * to a second. The Scheduler is shared by all tests, while the text belongs to the fixture. So
 * whatever still waits must be cancelled before the fixture goes.
 */
#include "tests/Common.h"

#include "tests/engine/SceneTest.h"

namespace {

class Calls : public SceneTest
{
protected:
    void TearDown() override
    {
        // Waiting calls point to this fixture and would write into it after its end.
        scheduler.cancelCalls();
        SceneTest::TearDown();
    }

    std::function<void()> say(char c)
    {
        return [this, c] { said += c; };
    }

    Scheduler& scheduler = Scheduler::get();
    std::string said;
};

Routine count(std::string& said)
{
    said += '0';
    co_await seconds(0);
    said += '1';
    co_await seconds(0.1f);
    said += '2';
}

} // namespace

TEST_F(Calls, ComeInTheOrderOfTheirRegistration)
{
    scheduler.after(0.1f, say('b'));
    scheduler.after(0, say('a'));
    // Zero ticks means at once, while zero seconds above means the next tick.
    scheduler.afterTicks(0, say('!'));
    scheduler.afterTicks(6, say('c'));
    EXPECT_EQ(said, "!");
    step();
    EXPECT_EQ(said, "!a");
    run(4);
    EXPECT_EQ(said, "!a");
    step();
    // 0.1 seconds are 6 ticks, so b and c are due together and come in the order of registration.
    EXPECT_EQ(said, "!abc");
}

TEST_F(Calls, OfOneTickAreNeverRunInIt)
{
    scheduler.after(0, [this] { scheduler.after(0, say('b')); });
    step();
    EXPECT_EQ(said, "");
    step();
    EXPECT_EQ(said, "b");
}

TEST_F(Calls, RepeatWithoutCatchingUp)
{
    scheduler.every(0.1f, 3, say('x'));
    scheduler.every(0.1f, 0, say('!'));
    step(45);
    // However many turns fit into one long step, only one is made, and the next is due a full 0.1
    // seconds later.
    EXPECT_EQ(said, "x");
    run(5);
    EXPECT_EQ(said, "x");
    run(60);
    EXPECT_EQ(said, "xxx");
}

TEST_F(Calls, CanBeCancelledInTheMiddle)
{
    int last = 0;
    // Taken by reference, because the number is only known after the next line.
    scheduler.after(0, [&] { scheduler.cancel(last); });
    last = scheduler.after(0, say('!'));
    Object& owner = Object::create("owner");
    scheduler.after(0, say('!'), &owner);
    owner.destroy();
    step();

    // Only what was there before goes.
    scheduler.after(0, [&] {
        scheduler.cancelCalls();
        scheduler.after(0, say('a'));
    });
    scheduler.after(0, say('!'));
    run(3);
    EXPECT_EQ(said, "a");
}

TEST_F(Calls, OfARoutineEndWithItsHost)
{
    Behaviour& host = Object::create("host").add<Behaviour>();
    host.run(count(said));
    EXPECT_EQ(said, "0");
    step();
    EXPECT_EQ(said, "01");
    scheduler.cancelCalls();
    run(6);
    // cancelCalls() leaves routines alone, so this one goes on to its end.
    EXPECT_EQ(said, "012");

    // Even when it is back in the same tick.
    host.run(count(said));
    host.object().setActive(false);
    host.object().setActive(true);
    run(10);
    // The new 0 was written before the first wait; switching the host off ended the rest.
    EXPECT_EQ(said, "0120");
}
