/*
 * Builds small figures from XML, drives their Animator by ticks or by one long advance(), and
 * checks the state, the clip's time, the events sent and the values written to objects. An Ear on
 * the figure collects the events as words and can act in the middle of one. Sixty ticks make a
 * second, so a clip of 0.5 seconds takes 30. normalisedTime() counts in clip lengths and goes on
 * past 1, both for loops and after the end.
 */
#include "tests/Common.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Graphic.h"
#include "engine/gui/Group.h"
#include "tests/engine/SceneTest.h"

namespace {

// Hears clip events, and may answer them.
struct Ear : Component
{
    std::string heard;
    std::map<std::string, std::function<void()>> answers;

    void onMessage(std::string_view message) override
    {
        heard += std::string(message) + " ";
        // The answer runs inside the animator's own sending of the event, so it can change the
        // clip or hide the object while a step is still under way.
        if (const auto answer = answers.find(std::string(message)); answer != answers.end())
            answer->second();
    }
};

class Animation : public SceneTest
{
protected:
    void SetUp() override { registerElements(); }
    Animator& make(const std::string& xml)
    {
        Object& object = Template("figure", "<Object>" + xml + "</Object>").instantiate();
        // The ear is added after the template is instantiated, so it hears nothing sent before
        // that. The scene owns it, and the pointer is good until the object goes.
        ear = &object.add<Ear>();
        return *object.component<Animator>();
    }
    std::string takeHeard() { return std::exchange(ear->heard, ""); }

    Ear* ear = nullptr;
};

// The first clip is the state to start from and to fall back to. Walk is led to by the bool
// "Move", the others by their own names. Walk's events are listed out of order on purpose of the
// order check: they must come by time.
constexpr const char* fighter = R"(
    <animator>
        <clip name="Idle" length="1" loops="yes"/>
        <clip name="Walk" when="Move" length="0.5" loops="yes">
            <event at="0.5" call="right"/><event at="0.25" call="left"/>
        </clip>
        <clip name="Attack" length="0.5" loops="yes"><event at="0.2" call="hit"/><event at="0.5" call="end"/></clip>
        <clip name="Dead" length="0.5"><event at="0" call="cry"/><event at="0.5" call="gone"/></clip>
    </animator>)";

// A game whose only model is a mill.
struct Mill : AssetSource
{
    // The member "before" is initialised ahead of this body, so it still gets the previous source,
    // which the destructor puts back.
    Mill() { use(*this); }
    ~Mill() override { use(before); }

    std::shared_ptr<const Sprite> sprite(const std::string&) override { return nullptr; }
    std::shared_ptr<const SoundClip> sound(const std::string&) override { return nullptr; }
    // Gives the same model for whatever file is asked for.
    std::shared_ptr<const TextAsset> file(const std::string&, const std::string& name) override
    {
        return std::make_shared<TextAsset>(name, R"({
            "poses": {"still": {}},
            "clips": {"Stand": {"seconds": 1, "keys": "0 still"}, "Grind": {"seconds": 2, "keys": "0 still"}}})");
    }
    std::string text(const std::string& key) override { return key; }

    AssetSource& before = get();
};

} // namespace

TEST_F(Animation, OneBoolAtATimeLeadsToItsState)
{
    Animator& animator = make(fighter);
    EXPECT_TRUE(animator.isIn("Idle"));

    animator.setBool("Move", true);
    animator.setBool("Fly", true);
    // Bools take effect with the next tick, not when they are set. "Fly" belongs to no clip and
    // doesn't keep "Move" from leading to Walk.
    EXPECT_TRUE(animator.isIn("Idle"));
    run(12);
    EXPECT_TRUE(animator.isIn("Walk"));
    // The tick that changes the state also moves the new clip on: 12 / 60 = 0.2.
    EXPECT_NEAR(animator.clipTime(), 0.2, 1e-4);

    // Setting a bool again goes on with the clip.
    animator.clearBools();
    animator.setBool("Move", true);
    run(1);
    EXPECT_NEAR(animator.normalisedTime(), 13 / 30.0, 1e-4);

    animator.setBool("Attack", true);
    run(1);
    EXPECT_TRUE(animator.isIn("Attack"));
    // Clearing a bool that isn't the current state's leaves that state alone; clearing "Attack"
    // then leads back to the first clip.
    animator.setBool("Move", false);
    run(1);
    EXPECT_TRUE(animator.isIn("Attack"));
    animator.setBool("Attack", false);
    run(1);
    EXPECT_TRUE(animator.isIn("Idle"));
}

TEST_F(Animation, EventsComeInOrderHoweverLongTheStep)
{
    Animator& animator = make(fighter);
    animator.setBool("Move", true);
    animator.advance(1.3f);
    // The events fall at 0.25, 0.5, 0.75, 1 and 1.25 seconds, all within 1.3, and 1.3 / 0.5 = 2.6
    // rounds.
    EXPECT_EQ(takeHeard(), "left right left right left ");
    EXPECT_FLOAT_EQ(animator.normalisedTime(), 2.6f);

    // The same in single ticks, without one too many or too few at the loops.
    animator.rebind();
    animator.setBool("Move", true);
    run(60);
    EXPECT_EQ(takeHeard(), "left right left right ");

    animator.speed = 2;
    // At double speed 15 ticks cover 0.5 seconds of the clip, one whole round.
    run(15);
    EXPECT_EQ(takeHeard(), "left right ");
}

TEST_F(Animation, AnEndedClipHoldsAndGrowsPastItsLength)
{
    Animator& animator = make(fighter);
    animator.play("Dead");
    EXPECT_EQ(animator.normalisedTime(), 0);
    run(29);
    // After 29 of 30 ticks the event at 0 has come and the one at the end has not.
    EXPECT_LT(animator.normalisedTime(), 1);
    EXPECT_EQ(takeHeard(), "cry ");
    run(1);
    EXPECT_EQ(animator.normalisedTime(), 1);
    run(30);
    EXPECT_EQ(takeHeard(), "gone ");
    EXPECT_EQ(animator.normalisedTime(), 2);
    // The pose's time stops at the clip's length while the normalised time grows to 60 / 30 = 2.
    EXPECT_EQ(animator.clipTime(), 0.5f);

    // Whoever jumps to the end has skipped the events.
    animator.play("Dead", 1);
    EXPECT_EQ(animator.normalisedTime(), 1);
    run(1);
    EXPECT_EQ(takeHeard(), "");
}

TEST_F(Animation, AnInterruptedClipDropsItsLaterEvents)
{
    Animator& animator = make(fighter);
    ear->answers["hit"] = [&] { animator.play("Idle"); };
    animator.play("Attack");
    // Two seconds would be four rounds of Attack, but the first "hit" changes the clip, so neither
    // "end" nor another "hit" may follow.
    animator.advance(2);
    EXPECT_EQ(takeHeard(), "hit ");

    ear->answers["hit"] = [&] { animator.object().setActive(false); };
    animator.play("Attack");
    animator.advance(2);
    EXPECT_EQ(takeHeard(), "hit ");
}

TEST_F(Animation, AReusedBodyStartsClean)
{
    Animator& animator = make(fighter);
    animator.setBool("Dead", true);
    // One tick short of "gone". Hiding must forget both the bool and the pending event, or the
    // figure would die again on its return.
    run(29);
    takeHeard();
    animator.object().setActive(false);
    run(5);
    animator.object().setActive(true);
    EXPECT_TRUE(animator.isIn("Idle"));
    run(60);
    EXPECT_TRUE(animator.isIn("Idle"));
    EXPECT_EQ(takeHeard(), "");
}

TEST_F(Animation, ClipsWriteWhatTheyKey)
{
    Animator& animator = make(R"(
        <animator>
            <clip name="Rest"/>
            <clip name="Enter" length="0.25">
                <key of="Panel" what="scale" at="0 0.5, 0.2 1" ease="Linear"/>
                <key of="Panel" what="x" at="0 -100, 0.25 10"/>
                <key of="Sign" what="active" at="0 0, 0.1 1"/>
                <key of="Sign" what="alpha" at="0 0, 0.1 0.5"/>
                <key of="Group" what="alpha" at="0 0.25"/>
            </clip>
            <clip name="Pulse" length="1" loops="yes"><key of="Panel" what="scale" at="0 2"/></clip>
        </animator>
        <Object name="Panel" at="5 6 7"/>
        <Image name="Sign"/>
        <Image name="Group"><group/></Image>)");
    Object& panel = animator.object().get("Panel");
    Object& sign = animator.object().get("Sign");

    // After the tweens, so that a playing clip wins.
    tween::scale(panel, 7, 1);
    animator.play("Enter");
    run(6);
    // Six ticks are 0.1 seconds, half of the key's 0.2: 0.5 + 0.5 * 0.5 = 0.75.
    EXPECT_NEAR(panel.scale().x, 0.75f, 1e-4);
    EXPECT_TRUE(sign.isActive());
    EXPECT_EQ(sign.component<Graphic>()->alpha(), 0.5f);
    // Where the object has a Group, the alpha key goes to the group and leaves the picture's own
    // at 1.
    EXPECT_EQ(animator.object().get<Group>("Group").alpha(), 0.25f);
    EXPECT_EQ(animator.object().get<Graphic>("Group").alpha(), 1);
    run(9);
    EXPECT_EQ(panel.scale(), vec3(1));
    // Position keys are offsets from the template's place: 5 + 10 = 15, with y and z kept.
    EXPECT_EQ(panel.position(), vec3(15, 6, 7));

    // It has ended and leaves the panel to others.
    run(1);
    // The tween ran all along beneath the clip, so it takes over in the middle of its way to 7.
    EXPECT_GT(panel.scale().x, 1);
    run(60);
    EXPECT_EQ(panel.scale(), vec3(7));

    animator.play("Pulse");
    run(200);
    // A looping clip doesn't end, so it overwrites a foreign value with the next tick.
    panel.setScale(9);
    run(1);
    EXPECT_EQ(panel.scale(), vec3(2));

    // Hiding keeps the pose; only rebinding brings the template's back.
    animator.object().setActive(false);
    animator.object().setActive(true);
    run(1);
    EXPECT_EQ(panel.scale(), vec3(2));
    animator.rebind();
    EXPECT_EQ(panel.scale(), vec3(1));
    EXPECT_EQ(panel.position(), vec3(5, 6, 7));
}

TEST_F(Animation, SwitchedOffItTakesOrdersAndWritesNothing)
{
    Animator& animator = make(R"(
        <animator>
            <clip name="Rest"/>
            <clip name="Enter" length="0.2"><key what="scale" at="0 0, 0.2 1"/></clip>
        </animator>)");
    Object& object = animator.object();
    animator.setEnabled(false);
    object.setScale(3);
    animator.rebind();
    animator.play("Enter", 0.5f);
    run(20);
    // Neither rebind() nor play() touches the scale while the animator is off; the state changes
    // at once, but its time stands still.
    EXPECT_EQ(object.scale(), vec3(3));
    EXPECT_TRUE(animator.isIn("Enter"));
    EXPECT_EQ(animator.normalisedTime(), 0.5f);

    animator.setEnabled(true);
    run(12);
    EXPECT_EQ(object.scale(), vec3(1));
}

TEST_F(Animation, AModelBringsItsClips)
{
    // Has to be in place before make(), which looks up the model "mill".
    const Mill source;
    Animator& animator = make(R"(<animator clips="mill"/>)");
    EXPECT_TRUE(animator.isIn("Stand"));
    animator.setBool("Grind", true);
    run(60);
    EXPECT_EQ(animator.normalisedTime(), 0.5f);
}

TEST_F(Animation, AClipThatAsksForTheImpossibleOnlySendsItsEvents)
{
    Animator& animator = make(R"(
        <animator>
            <clip name="Idle" length="1"/>
            <clip name="Fade" length="1">
                <key what="x" at="0 0, 1 1"/><key what="alpha" at="0 1, 1 0"/><event at="0.5" call="half"/>
            </clip>
        </animator>)");
    animator.setBool("Fade", true);
    run(60);
    EXPECT_EQ(takeHeard(), "half ");
    // The figure has no picture whose alpha could be keyed. The x key alone would have reached 1
    // by now, but one impossible key stops all writing by the clip, with a single error.
    EXPECT_EQ(animator.object().position().x, 0);
    expectErrors(1);
}
