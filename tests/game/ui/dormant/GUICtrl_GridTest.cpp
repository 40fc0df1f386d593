/*
 * Scrolls a list of ten items in a small window and checks which of them are switched on. The list
 * is sized first, then the line manager is started, updated after the scroll and ended, once for
 * each direction.
 */
#include "game/ui/dormant/GUICtrl_Grid.h"

#include "engine/gui/Grid.h"
#include "tests/game/ui/UiTest.h"

using GUICtrl_GridTest = UiTest;

TEST_F(GUICtrl_GridTest, ALongListShowsOnlyTheLinesInItsWindow)
{
    std::string items;
    for (int i = 0; i < 10; ++i)
        items += "<Image name='Item'/>";
    for (const auto& [way, word] :
         {std::pair{GUICtrl::Way::Vertical, "vertical"}, {GUICtrl::Way::Horizontal, "horizontal"}}) {
        Object& window =
            Show("<Object name='Window' box='0 0 150 150'> <scroll way='" + std::string(word) +
                 "'/> <Object name='Content' box='0 0 150 150'> <grid cell='100 100' gap='10 10'/>" + items +
                 "</Object> </Object>")
                .get("Window");
        Grid& grid = window.get<Grid>("Content");
        const auto shown = [&] {
            std::string numbers;
            for (size_t i = 0; i < 10; ++i)
                numbers += grid.object().child(i).isActiveSelf() ? std::to_string(i) : "";
            return numbers;
        };
        GUICtrl::FixedGridRange(grid, 1, 10, way);
        GUICtrl_Grid lines(
            grid, {.way = way, .ItemNum = 10, .perLineNum = 1, .maskLength = 150, .floatLineNum = 1});
        lines.StartMaskNoViewSubItem();
        // Lines begin 110 apart, so the window of 150 shows 0 and part of 1; floatLineNum keeps
        // one more.
        EXPECT_EQ(shown(), "012") << word;

        const float sixth = GUICtrl::GetScrollViewRate(grid, 1, 10, 5, 150);
        // A vertical view counts its position from the far end and a horizontal one from the
        // start, hence the 1 - sixth.
        window.get<ScrollView>("").setPosition(way == GUICtrl::Way::Vertical ? sixth : 1 - sixth);
        lines.MaskNoBiewSubItemUpdate();
        // Away from the start a spare line is kept on both sides: 4 and 5 with 3 and 6.
        EXPECT_EQ(shown(), "3456") << word;
        lines.EndMaskNoViewSubItem();
        EXPECT_EQ(shown(), "0123456789") << word;
    }
}
