/*
 * Works lists, scroll bars and an input field as a player would, with a simulated finger, wheel
 * and keyboard, and reads the outcome from positions on the screen. Scenes are assembled as
 * template text by the helpers of the fixture, which also keep a pointer to the list of the latest
 * scene. Input takes effect in the engine's next step, so gestures and waits are counted in ticks.
 * The last test checks where anchored elements stand on a taller screen.
 */
#include "tests/engine/gui/CanvasTest.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/controls/InputField.h"
#include "engine/gui/controls/ScrollView.h"

class Controls : public CanvasTest
{
protected:
    // Ten buttons of 100 in a window that shows four of them.
    void showList(const std::string& way = "vertical")
    {
        // Either way the content is 1000 long in a window of 400, which leaves 600 to scroll. The
        // positions in the tests are shares of these 600.
        const bool isVertical = way == "vertical";
        const std::string size = isVertical ? "400 1000" : "1000 400";
        const std::string columns = isVertical ? "1" : "10";
        std::string rows;
        for (int i = 0; i < 10; ++i)
            rows += "<Button name=\"Row\"/>";
        show("<Object name=\"List\" box=\"100 200 400 400\"><scroll way=\"" + way +
             "\"/><Object name=\"Content\" box=\"0 0 " + size + "\"><grid cell=\"100 100\" columns=\"" +
             columns + "\"/>" + rows + "</Object></Object><Image name=\"Beside\" box=\"100 700 400 100\"/>");
        list = at("List").component<ScrollView>();
    }

    // A content of 1000 by 1000 in a window of 400 by 400.
    void showSheet(const std::string& attributes, const std::string& bars = "")
    {
        // A test may show several sheets in a row, so the scene before has to be gone first;
        // otherwise "List" could be found twice.
        World::get().clearScene();
        step();
        show("<Object name='List' box='100 200 400 400'> <scroll " + attributes +
             "/> <Object name='Viewport'> <Object name='Content' box='0 0 1000 1000'/> </Object>" + bars +
             "</Object>");
        list = at("List").component<ScrollView>();
    }

    // Belongs to the scene and is valid until that scene is cleared.
    ScrollView* list = nullptr;
};

TEST_F(Controls, AListFollowsTheFingerAndSpringsBack)
{
    showList();
    EXPECT_EQ(list->position(), 1);
    int clicks = 0;
    // Rows count from 0 and are 100 high from 200 on, so the finger comes down on this one,
    // between 400 and 500.
    at("List/Content/Row[2]").component<Button>()->onClick([&] { ++clicks; });

    press({150, 450});
    moveTo({150, 430});
    // The first 20 units turn the touch into a drag. Measuring begins after them, so that the
    // threshold doesn't matter.
    const float begun = list->position();
    moveTo({150, 250});
    // Position 1 is the top. Going 180 further up moves the content by 180 of its 600, which is
    // 0.3.
    EXPECT_NEAR(list->position(), begun - 180.0f / 600, 0.001f);
    release();
    EXPECT_EQ(clicks, 0) << "a touch that scrolls is no click";
    wait(3);
    const float rest = list->position();
    EXPECT_LT(rest, 0.6f) << "it glides on";
    step();
    EXPECT_EQ(list->position(), rest);

    list->setPosition(1);
    press({150, 250});
    moveTo({150, 550});
    EXPECT_GT(list->position(), 1.05f);
    // Past the end the list gives way by less than the finger moves: the full 300 would make 1.5.
    EXPECT_LT(list->position(), 1 + 300.0f / 600);
    release();
    wait(1);
    EXPECT_EQ(list->position(), 1);
}

TEST_F(Controls, AListHidesWhatLiesOutside)
{
    showList();
    // At the top this row has its centre at 200 + 850 = 1050, below the window's end at 600.
    EXPECT_EQ(centre("List/Content/Row[8]"), vec2(-1));
    // Without the clipping, Row[5] would cover this point, from 700 to 800.
    EXPECT_EQ(touched({150, 750}), "Beside");
    // The wheel moves what is under the pointer, so the pointer has to be over the list.
    Input::get().movePointer({150, 300});
    Input::get().turnWheel(0, -1);
    step();
    EXPECT_NEAR(list->position(), 0.8f, 0.001f);
    Input::get().turnWheel(1, 0.5f);
    step();
    // The sideways 1 is greater than the 0.5 and decides: it moves the list by another 0.2, as a
    // whole notch did before.
    EXPECT_NEAR(list->position(), 0.6f, 0.001f) << "two fingers that go sideways move it, too";
    list->setPosition(0);
    step();
    EXPECT_EQ(centre("List/Content/Row[9]"), vec2(150, 550));
}

TEST_F(Controls, AListCanRunFromLeftToRight)
{
    showList("horizontal");
    EXPECT_EQ(list->position(), 0);
    press({450, 250});
    moveTo({430, 250});
    const float begun = list->position();
    moveTo({250, 250});
    // Here 0 is the left end, so a finger going left raises the position, where the upright list
    // lowers it.
    EXPECT_NEAR(list->position(), begun + 180.0f / 600, 0.001f);
    release();
    list->setPosition(1);
    EXPECT_EQ(centre("List/Content/Row[9]"), vec2(450, 250));
}

TEST_F(Controls, AListsEndsGiveWayHoldOrAreOpen)
{
    const struct
    {
        std::string ends;
        bool isPulledPast;
        bool staysPast;
    } cases[] = {{"elastic", true, false}, {"hard", false, false}, {"open", true, true}};
    for (const auto& [ends, isPulledPast, staysPast] : cases) {
        showSheet("ends='" + ends + "'");
        press({150, 250});
        moveTo({150, 550});
        // The finger pulls 300 past the upper end. A hard end stays at 1, the other two let go of
        // it.
        EXPECT_EQ(list->position() > 1, isPulledPast) << ends;
        release();
        EXPECT_EQ(list->position() > 1, isPulledPast) << ends;
        wait(2);
        // Two seconds later the elastic end has sprung back, while the open one stays where it was
        // left.
        EXPECT_EQ(list->position() > 1, staysPast) << ends;
    }
}

TEST_F(Controls, ASheetFollowsBothWaysAndGlidesOnlyInItsOwn)
{
    showSheet("across='yes'");
    vec2 told(-1);
    list->onValueChanged = [&](vec2 position) { told = position; };
    press({450, 550});
    moveTo({350, 450});
    const vec2 atRelease = told;
    EXPECT_GT(atRelease.x, 0.1f);
    // The sheet starts at 0 across and 1 upright. A diagonal pull changes both by the same share,
    // in opposite directions.
    EXPECT_NEAR(atRelease.y, 1 - atRelease.x, 0.001f);
    release();
    wait(1);
    // No glide across: the position stays exactly as it was at the release. Only the upright way,
    // the sheet's own, runs on.
    EXPECT_EQ(told.x, atRelease.x);
    EXPECT_LT(told.y, atRelease.y - 0.1f);
}

TEST_F(Controls, BarsShowAndSetThePositionAndGoWhenAllFits)
{
    // Also closes the <Object> that each bar opens in the text before it.
    const std::string track = "<Image name='Track'> <Image name='Handle'/> </Image> </Object>";
    showSheet("", "<Object name='Right' box='380 0 20 400'> <scrollbar shows='beside' gap='5'/>" + track +
                      "<Object name='Below' box='0 380 400 20'> <scrollbar way='horizontal'/>" + track);
    step();
    EXPECT_FALSE(at("List/Below/Track").isActive()) << "nothing moves that way";
    // A bar of 20 and a gap of 5 are taken from the width of 400. The hidden bar below takes
    // nothing from the height.
    EXPECT_EQ(at("List/Viewport").size(), vec2(375, 400));
    // The window shows 400 of 1000, so the handle takes the same share of its track: 160 of 400.
    EXPECT_NEAR(at("List/Right/Track/Handle").size().y, 160, 0.01f);
    // At the top its centre is half its height below the edge: 200 + 80 = 280.
    EXPECT_EQ(centre("List/Right/Track/Handle"), vec2(490, 280));

    press({490, 280});
    moveTo({490, 400});
    release();
    wait(1);
    // The handle has 400 - 160 = 240 to move in, so 120 lead to the middle.
    EXPECT_NEAR(list->position(), 0.5f, 0.001f);
    EXPECT_EQ(centre("List/Right/Track/Handle"), vec2(490, 400));

    // Now everything fits into the window; the bar goes and gives its 25 back to the viewport.
    list->content()->setSize({300, 300});
    step();
    EXPECT_FALSE(at("List/Right/Track").isActive());
    EXPECT_EQ(at("List/Viewport").size(), vec2(400));
}

TEST_F(Controls, AFieldTakesWhatIsTyped)
{
    show(R"(
        <Image name="Name" box="100 100 600 100">
            <input limit="6"/>
            <Text name="Text"/> <Text name="Placeholder" text="your name"/>
        </Image>)");
    EXPECT_EQ(sight::text(at("Name")), "your name");
    // No field has been touched yet, so this text must not turn up later.
    Input::get().typeText("lost");
    step();
    tap(centre("Name"));
    Input::get().typeText("小兵<b>\n队长");
    step();
    InputField& field = *at("Name").component<InputField>();
    // The line break is dropped and doesn't count. Two characters, three of the tag and one more
    // make the limit of 6, so the last one is cut off: characters count here, not bytes.
    EXPECT_EQ(field.text(), "小兵<b>队");
    Input::get().pressKey(Key::Backspace);
    step();
    // Backspace removes a whole character, although it takes several bytes in UTF-8. The tag shows
    // as plain text.
    EXPECT_EQ(sight::text(at("Name")), "小兵<b>");

    std::string ended;
    field.onEnded = [&](const std::string& text) { ended = text; };
    // This point lies outside the field, so the tap ends the typing, and the "x" after it goes
    // nowhere.
    tap({900, 900});
    Input::get().typeText("x");
    step();
    EXPECT_EQ(ended, "小兵<b>");
    EXPECT_EQ(field.text(), "小兵<b>");
}

TEST_F(Controls, PlacesFollowTheShapeOfTheScreen)
{
    const char* const scene = R"(
        <Image name="Coins" box="32 24 262 104" anchor="top"/>
        <Image name="Board" box="32 352 1016 1008"/>
        <Image name="Tabs" box="0 1724 1080 196" anchor="bottom"/>
        <Image name="Shade"/>)";
    show(scene);
    // Half the size is added to the corner: 32 + 131 and 24 + 52.
    EXPECT_EQ(centre("Coins"), vec2(163, 76));
    EXPECT_EQ(centre("Board"), vec2(540, 856));
    EXPECT_EQ(centre("Tabs"), vec2(540, 1822));

    Screen::get().setSize(1080, 2340);
    step();
    // The screen is 420 higher. The top anchor takes 46 of them, a box without an anchor half, and
    // the bottom anchor all.
    EXPECT_EQ(centre("Coins"), vec2(163, 76 + 46));
    EXPECT_EQ(centre("Board"), vec2(540, 856 + 210));
    EXPECT_EQ(centre("Tabs"), vec2(540, 1822 + 420));
    // An element without a box fills the screen, so its centre is at half of 2340.
    EXPECT_EQ(centre("Shade"), vec2(540, 1170));

    const vec3 world = Canvas::get().toWorld({540, 0});
    EXPECT_NEAR(world.x, 0, 1e-5f);
    // The canvas has its middle at the origin and a scale of 0.01, so its upper edge is at 1170 *
    // 0.01.
    EXPECT_NEAR(world.y, 11.7f, 1e-5f);
    EXPECT_NEAR(Canvas::get().fromWorld(world).y, 0, 1e-3f);
}
