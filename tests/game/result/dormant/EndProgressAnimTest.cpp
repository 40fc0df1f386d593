/*
 * Measures how far the two-piece picture scrolls, by reading the vertices along its top edge in
 * the built draw list before and after one second.
 */
#include "engine/gui/DrawList.h"
#include "tests/game/ui/UiTest.h"

TEST_F(UiTest, ARunningPictureComesInOnTheLeftAsItLeavesOnTheRight)
{
    Show(R"(<Image box="13 77 1000 50" sprite="stripes"> <end-progress/> </Image>)");
    // Where the picture's two pieces meet, from 0 to 1.
    const auto seam = [] {
        DrawList list;
        buildDrawList(World::get().root().get("Canvas"), list);
        std::set<long> columns;
        for (const DrawList::Vertex& vertex : list.vertices)
            if (std::abs(vertex.position.y - 77) < 0.01f)
                columns.insert(std::lround(vertex.position.x));
        EXPECT_EQ(columns.size(), 3u);
        return float(*std::next(columns.begin()) - 13) / 1000;
    };
    // Away from its edges, whatever time it is.
    do
        step();
    while (std::abs(std::fmod(Clock::get().scaled(), 5) - 1) > 0.1);

    const float before = seam();
    Run(1);
    // The picture goes round once in 5 s, so one second moves the seam by 1/5, here 200 of its
    // 1000 units.
    EXPECT_NEAR(seam() - before, 0.2f, 0.002f);
}
