/*
 * Moves a simulated pointer through scrolling surfaces and compares the positions that come out:
 * the long way of the main scene's camera, strips of pages that settle on one page, and lists
 * sized by their rows. Drag leaves the finger down and Release lifts it and lets time pass, so a
 * test can look at the moment in between. Steps are taken by hand, which makes glides and springs
 * repeatable.
 */
#include "engine/gui/Grid.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "game/ui/GUICtrl.h"
#include "game/ui/MiddleScrollRect.h"
#include "game/ui/dormant/FScrollPage.h"
#include "tests/game/ui/UiTest.h"

class ScrollTest : public UiTest
{
protected:
    void TearDown() override
    {
        // The screen is shared by the whole process, so a size set by one test would otherwise
        // reach the next.
        Screen::get().setSize(1080, 1920);
        UiTest::TearDown();
    }

    static void Drag(vec2 from, vec2 to)
    {
        Input::get().pressPointer(from);
        step();
        // Five equal moves with a step after each, so the surface sees a finger with a speed and
        // not one jump. The last move ends exactly at the goal, and the finger is still down.
        for (int i = 1; i <= 5; ++i) {
            Input::get().movePointer(glm::mix(from, to, float(i) / 5));
            step();
        }
    }
    static void Release(float seconds)
    {
        Input::get().releasePointer();
        Run(seconds);
    }
    static float CameraWay()
    {
        return World::get().root().get("Canvas/Slider/Scroll View/Viewport/Content").position().y;
    }
};

// --- the camera's surface

TEST_F(ScrollTest, TheCameraHasTheSameWayOnEveryScreen)
{
    for (const int height : {1920, 2340}) {
        Screen::get().setSize(1080, height);
        step();
        // Position 1 is the start, where the way is 0, and position 0 the far end. The taller
        // screen must not shorten or lengthen the way between them.
        MiddleScrollRect::Instance()->setPosition(1);
        EXPECT_NEAR(CameraWay(), 0, 0.01f);
        MiddleScrollRect::Instance()->setPosition(0);
        EXPECT_NEAR(CameraWay(), 4905.1f, 0.01f);
    }
}

TEST_F(ScrollTest, TheCameraGlidesOnAndStopsAtItsEnds)
{
    MiddleScrollRect::Instance()->setPosition(1);
    Drag({540, 1500}, {540, 1200});
    const float atRelease = CameraWay();
    Release(0.2f);
    const float later = CameraWay();
    EXPECT_GT(later, atRelease + 100);
    // Five seconds are enough for the glide to die out, so after another one the way must be
    // exactly equal, not just near.
    Run(5);
    const float stopped = CameraWay();
    EXPECT_GT(stopped, later);
    Run(1);
    EXPECT_EQ(CameraWay(), stopped);

    // Beyond its end it springs back, or stops there at once.
    for (const bool isElastic : {true, false}) {
        MiddleScrollRect::Change(isElastic);
        MiddleScrollRect::Instance()->setPosition(1);
        Drag({540, 900}, {540, 1500});
        EXPECT_LT(CameraWay(), -100);
        // A single step tells the two kinds apart: the elastic surface is still more than 50
        // beyond its start, the other is already back.
        Release(1 / 60.0f);
        EXPECT_EQ(CameraWay() < -50, isElastic);
        Run(1);
        EXPECT_NEAR(CameraWay(), 0, 0.1f);
    }
}

// --- pages

TEST_F(ScrollTest, PagesComeToRestInTheMiddle)
{
    Object& strip =
        Show("<Object name='Strip' box='0 600 1080 400'> <scroll-page step='300' damping='0.1' pitch='0.2'/>"
             "<Object name='Content'> <Image name='Page' box='440 100 200 200'/>"
             "<Image name='Page' box='440 100 200 200'/> <Image name='Page' box='440 100 200 200'/>"
             "</Object> </Object>")
            .get("Strip");
    FScrollPage& pages = strip.get<FScrollPage>("");
    pages.OnScrollPitch = [this](int page) { story += std::to_string(page) + " "; };
    const auto place = [&](int page) {
        return strip.get("Content/Page[" + std::to_string(page) + "]").position().x;
    };

    pages.Init(1);
    Run(0.4f);
    EXPECT_EQ(story, "1 ");
    // Positions are measured from the middle, so 0 means the page is centred. The centred page is
    // enlarged by the pitch, 1 + 0.2, and its neighbour keeps its size.
    EXPECT_EQ(place(1), 0);
    EXPECT_EQ(strip.get("Content/Page[1]").scale(), vec3(1.2f));
    EXPECT_EQ(strip.get("Content/Page[2]").scale(), vec3(1));

    // A little drag comes back to the same page, which isn't told again.
    Drag({540, 800}, {520, 800});
    Release(1);
    EXPECT_EQ(place(1), 0);
    EXPECT_EQ(story, "1 ");

    // 200 of the 300 between two pages is more than half, so the next page comes to the middle.
    Drag({540, 800}, {340, 800});
    Release(1);
    EXPECT_EQ(place(2), 0);

    // A tap on a page at the side; a number that no page has.
    Input::get().pressPointer({240, 800});
    Release(0.5f);
    EXPECT_EQ(place(1), 0);
    // No page has the number 7, and the strip goes to its first page.
    pages.MoveToItemID(7);
    Run(0.4f);
    EXPECT_EQ(place(0), 0);
    EXPECT_EQ(story, "1 2 1 0 ");

    // A finger that has come to rest flings nothing, however quick it was before.
    Input& finger = Input::get();
    finger.pressPointer({540, 800});
    // The finger goes 100 to the left, less than half a step. Only a fling could take the strip to
    // page 1, and the second of rest rules that out.
    for (const float x : {540.0f, 490.0f, 440.0f}) {
        finger.movePointer({x, 800});
        step();
    }
    Run(1);
    Release(1);
    EXPECT_EQ(place(0), 0);

    // A touch stops the pages on their way.
    pages.MoveToItemID(2);
    Run(0.05f);
    finger.pressPointer({540, 620});
    step();
    const float stopped = place(2);
    Run(0.5f);
    // The finger is still down after half a second, and the page has to stand exactly where the
    // touch caught it, short of the middle.
    EXPECT_EQ(place(2), stopped);
    EXPECT_GT(stopped, 0);
}

TEST_F(ScrollTest, PagesMayStandInAColumnAndHaveNumbersOfTheirOwn)
{
    Object& strip = Show("<Object name='Strip' box='340 400 400 900'> <scroll-page way='vertical' step='300' "
                         "damping='0.1'/>"
                         "<Object name='Content'> <Image name='Page' box='0 0 200 200'/>"
                         "<Image name='Page' box='0 0 200 200'/> </Object> </Object>")
                        .get("Strip");
    FScrollPage& pages = strip.get<FScrollPage>("");
    pages.OnScrollPitch = [this](int page) { story += std::to_string(page) + " "; };
    // The list gives the pages numbers by place: the first is 40, the second 70. Both Init and
    // OnScrollPitch use these instead of 0 and 1, while the objects are still found by index.
    pages.Init(40, {40, 70});
    Run(0.4f);
    // Both pages have the same box in the template, so the distance of one step comes from the
    // strip itself.
    EXPECT_EQ(strip.get("Content/Page[1]").position(), vec3(0, -300, 0));
    Drag({540, 900}, {540, 700});
    Release(1);
    EXPECT_EQ(story, "40 70 ");
}

// --- lists

TEST_F(ScrollTest, ListsAreAsHighAsTheirRows)
{
    Object& window = Show("<Object name='Window' box='0 0 400 500'> <Object name='Content' box='0 0 400 500'>"
                          "<grid cell='100 100' gap='10 10'/> </Object> </Object>")
                         .get("Window");
    Object& list = window.get("Content");
    struct Case
    {
        int perLine;
        int items;
        float height;
    };
    // Rows of 100 with gaps of 10: 8 rows make 800 + 70 = 870, and 16 items by three make 6 rows,
    // 600 + 50 = 650. Three rows would need only 320 and none nothing, but the list doesn't get
    // smaller than its window's 500. The first case comes twice because a repeated call must not
    // add to the height.
    for (const auto& [perLine, items, height] :
         {Case{1, 8, 870}, Case{1, 8, 870}, Case{3, 9, 500}, Case{3, 16, 650}, Case{4, 0, 500}}) {
        GUICtrl::FixedGridRange(list.get<Grid>(""), perLine, items);
        EXPECT_EQ(list.size().y, height);
        // The upper edges of list and window stay together, so extra rows lengthen the list at its
        // other end.
        EXPECT_EQ(list.position().y + list.box().max.y, window.box().max.y);
    }
}
