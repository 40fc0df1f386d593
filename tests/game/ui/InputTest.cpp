/*
 * A scripted finger drags across an area that has handlers attached, and the test checks which are
 * called, in what order, and how far the moves add up.
 */
#include "engine/platform/Input.h"
#include "engine/gui/touch/PointerEvent.h"
#include "game/main/script/ScriptHand.h"
#include "game/ui/InputArea.h"
#include "tests/game/ui/UiTest.h"

using InputTest = UiTest;

TEST_F(InputTest, AnAreaHearsOfADragUntilItsFunctionIsTakenAway)
{
    Object& area = Show("<Image name='Area' box='400 800 200 200'/>").get("Area");
    float dragged = 0;
    InputArea::AttachGUIOnBeginDrag(area, [this](const PointerEvent&) { story += "begin "; });
    InputArea::AttachGUIOnDrag(area, [&](const PointerEvent& event) { dragged += event.moved.x; });
    InputArea::AttachGUIOnEndDrag(area, [this](const PointerEvent&) { story += "end "; });
    InputArea::AttachGUIOnExit(area, Tell("exit"));
    InputArea::AttachGUIOnDown(area, Tell("down"));
    // An empty function takes the place of the one attached just before, so the press leaves no
    // "down " in the story.
    InputArea::AttachGUIOnDown(area, {});

    ScriptHand([] { step(); }).drag("500,900", "800,900", 0.1);
    EXPECT_EQ(story, "begin exit end ");
    EXPECT_NEAR(dragged, 300, 1);
}
