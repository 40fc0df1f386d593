/*
 * Plays touches on small scenes and checks who hears of them. follow() makes an object add its
 * name and the event to story, so one string shows both the receivers and their order. Most tests
 * act through press, moveTo, release and tap, and go to Input itself where the timing or a
 * cancelled touch matters.
 */
#include "tests/engine/gui/CanvasTest.h"

#include "engine/gui/controls/Button.h"

using Event = PointerEvent;

class Pointers : public CanvasTest
{
};

TEST_F(Pointers, AnEventGoesToTheInnermostHandler)
{
    // Icon has no handlers, so the down climbs to Page and stops there, while the click passes
    // Page, which doesn't want it, and reaches Strip. Enter goes to both, the inner one first. The
    // up belongs to Page, which took the down, so Strip must not hear it.
    show(R"(
        <Image name="Strip" box="0 0 1000 400">
            <Image name="Page" box="100 100 200 200"><Image name="Icon" box="50 50 100 100"/></Image>
        </Image>)");
    follow("Strip", {Event::Down, Event::Up, Event::Click, Event::Enter, Event::Exit});
    follow("Strip/Page", {Event::Down, Event::Enter});

    tap(centre("Strip/Page/Icon"));
    EXPECT_EQ(story, "Page:enter Strip:enter Page:down Strip:click Strip:exit ");
}

TEST_F(Pointers, ADragReachesWhereItBeganAndWhatLiesBelowIt)
{
    show(R"(
        <Object name="Slot" box="100 100 200 200"><Image name="Card"/></Object>
        <Image name="Bin" box="600 100 200 200"/>)");
    follow("Slot", {Event::Down, Event::Up, Event::Click, Event::BeginDrag, Event::EndDrag});
    follow("Bin", {Event::Up, Event::Enter, Event::Exit});
    vec2 dragged(0);
    // Drags are kept out of story and only the last point is remembered, so the test doesn't
    // depend on how many of them a move causes.
    PointerRelay::of(at("Slot")).set(Event::Drag, [&](const Event& event) { dragged = event.point; });

    press(centre("Slot"));
    moveTo(centre("Bin"));
    EXPECT_EQ(story, "Slot:down Slot:begin Bin:enter ");
    EXPECT_EQ(dragged, centre("Bin"));
    // Whoever drops something on the bin must still find it entered.
    release();
    // The up goes to Slot, where the finger went down, although Bin lies under it and listens for
    // one too. No click follows, since the finger left Slot.
    EXPECT_EQ(story, "Slot:down Slot:begin Bin:enter Slot:up Slot:end Bin:exit ");
}

TEST_F(Pointers, AButtonCountsOnlyWhatIsReleasedOnIt)
{
    show(
        R"(<Button name="Yes" box="100 100 400 140"/> <Button name="No" box="100 300 400 140" enabled="no"/>)");
    // Both buttons share the counter, so a click on the disabled one would show up in the next
    // comparison.
    int clicks = 0;
    at("Yes").component<Button>()->onClick([&] { ++clicks; });
    at("No").component<Button>()->onClick([&] { ++clicks; });

    tap(centre("Yes"));
    EXPECT_EQ(clicks, 1);
    tap(centre("No"));
    press(centre("Yes"));
    moveTo({900, 900});
    release();
    EXPECT_EQ(clicks, 1);
    // A finger may slip off and come back.
    press(centre("Yes"));
    moveTo({900, 900});
    moveTo(centre("Yes"));
    release();
    EXPECT_EQ(clicks, 2);
}

TEST_F(Pointers, AHurriedFingerTouchesWhereItWasAndNotWhereItIs)
{
    show(
        R"(<Image name="Left" box="100 100 200 200"/> <Image name="Right" box="300 100 200 200"/>)");
    follow("Left", {Event::Down, Event::Click});
    follow("Right", {Event::Down, Event::Click});
    Input& input = Input::get();

    // All of it within one tick.
    input.pressPointer(centre("Left"));
    input.releasePointer();
    input.movePointer(centre("Right"));
    input.pressPointer(centre("Right"));
    // Leaving Right and coming back before the release still makes a click.
    input.movePointer(centre("Left"));
    input.movePointer(centre("Right"));
    input.releasePointer();
    wait(0.1f);
    EXPECT_EQ(story, "Left:down Left:click Right:down Right:click ");
}

TEST_F(Pointers, AHandThatIsTakenAwayClicksNothing)
{
    show(R"(<Image name="Button" box="100 100 200 200"/>)");
    follow("Button", {Event::Down, Event::Up, Event::Click});
    press(centre("Button"));
    // Cancelling ends the touch with an up but without a click. The later release finds no touch
    // to end and adds nothing, and the tap after it shows that the next touch works as usual.
    Input::get().cancelPointer();
    step();
    release();
    EXPECT_EQ(story, "Button:down Button:up ");
    tap(centre("Button"));
    EXPECT_EQ(story, "Button:down Button:up Button:down Button:up Button:click ");
}

TEST_F(Pointers, HiddenThingsLetTouchesThrough)
{
    // Each cover lies above Below at the canvas' centre and lets the touch through for another
    // reason.
    const char* const covers[] = {
        R"(<Image name="Cover" active="no"/>)",
        R"(<Image name="Cover" scale="0"/>)",
        R"(<Image name="Cover" touch="no"/>)",
        R"(<Object><group alpha="0"/><Image name="Cover"/></Object>)",
        R"(<Object><group touch="no"/><Image name="Cover"/></Object>)",
        R"(<Text name="Cover" text="only words"/>)",
    };
    for (const char* cover : covers) {
        show(R"(<Image name="Below"/>)" + std::string(cover));
        EXPECT_EQ(touched({540, 960}), "Below") << cover;
        World::get().clearScene();
        step();
    }
    // A clear colour differs from a group with alpha 0: the picture is left out of the draw list
    // but still catches touches.
    show(R"(<Image name="Below"/><Image name="Cover" colour="#FFFFFF00"/>)");
    EXPECT_EQ(touched({540, 960}), "Cover") << "an invisible picture is an area for touches";
}

TEST_F(Pointers, AClickMayEndItsButton)
{
    show(R"(<Button name="Last" box="100 100 400 140"/>)");
    int clicks = 0;
    Button& button = *at("Last").component<Button>();
    button.onClick([&] {
        ++clicks;
        // The handler destroys the object that is calling it, so the button must get through the
        // rest of the click without relying on itself being alive.
        at("Last").destroy();
    });
    tap(centre("Last"));
    // This is the button's old centre, 100 + 400 / 2 and 100 + 140 / 2, written out because the
    // object can't be looked up by name any more.
    tap({300, 170});
    EXPECT_EQ(clicks, 1);
}

TEST_F(Pointers, AFailingClickIsAnErrorLineAndNoMore)
{
    show(R"(<Button name="Bad" box="100 100 400 140"/>)");
    at("Bad").component<Button>()->onClick([] { throw std::runtime_error("no such panel"); });
    follow("Bad", {Event::Click});
    // The exception must end as one logged error, and the follower on the same button must still
    // hear the click.
    expectErrors(1);
    tap(centre("Bad"));
    EXPECT_EQ(story, "Bad:click ");
}
