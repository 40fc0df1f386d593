/*
 * Lays out small templates with message or glove elements and checks where they end up or which
 * can be seen. The templates overlap on purpose, and their objects are switched on and off in a
 * chosen order, because the order of appearing decides who gives way. Places are read back as
 * boxes, gloves through what can be seen of them.
 */
#include "engine/gui/touch/Sight.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/places/standingBox.h"
#include "tests/game/ui/UiTest.h"

class PlacesTest : public UiTest
{
protected:
    static Box2 BoxOf(const Object& object) { return standingBox(object); }
};

TEST_F(PlacesTest, ALaterMessageStandsBesideTheEarlierOnes)
{
    Object& all =
        Show("<Image name='First' box='100 900 800 100'> <message/> </Image>"
             "<Image name='Second' box='200 960 600 100' active='no'> <message above='40'/> </Image>"
             "<Image name='Third' box='200 900 600 100' active='no'> <message/> </Image>");
    const float first = BoxOf(all.get("First")).min.y;
    for (const char* const later : {"Second", "Third"})
        all.get(later).setActive(true);
    EXPECT_EQ(BoxOf(all.get("First")).min.y, first) << "who reads it isn't disturbed";
    // First's own box covers 900 to 1000. Second, at 960, would run into it and begins 52 further
    // on: its 40 above and a gap of 12. Third keeps the same gap on the other side, as 900 - 12 =
    // 888.
    EXPECT_EQ(BoxOf(all.get("Second")).min.y, 1052);
    EXPECT_EQ(BoxOf(all.get("Third")).max.y, 888);

    for (const char* const name : {"First", "Second", "Third"})
        all.get(name).setActive(false);
    all.get("Second").setActive(true);
    EXPECT_EQ(BoxOf(all.get("Second")).min.y, 960) << "alone it has its own place";
}

TEST_F(PlacesTest, HintsThatComeTogetherCanAllBeRead)
{
    GUI_HintPanel& hints = GUI_HintPanel::Open();
    hints.ShowHint("Free your hands!\nCards are bought and merged for 120 s", HintAnimType::eBoxCoinTips);
    hints.ShowHint("Free auto merges left today: 2", HintAnimType::eShowVip);
    const Object& popping = hints.resource->get("Normal_Hint");
    const Object& typed = hints.resource->get("VipHint");
    // Looks at each step, not just at the end, since the boxes may still be moving.
    for (int tick = 0; tick < 90; ++tick, step())
        EXPECT_FALSE(touch(BoxOf(popping), BoxOf(typed))) << tick;
}

TEST_F(PlacesTest, AGloveWaitsForAnEarlierOneAndForMessages)
{
    Object& all = Show("<Image name='First' box='300 900 200 200'> <glove/> </Image>"
                       "<Image name='Second' box='400 1000 200 200'> <glove/> </Image>"
                       "<Image name='Aside' box='700 900 200 200'> <glove/> </Image>"
                       "<Image name='Message' box='650 850 300 300' active='no'> <message/> </Image>");
    const auto shown = [&] {
        std::string names;
        for (const char* const name : {"First", "Second", "Aside"})
            names += sight::centre(all.get(name)) ? std::string(name) + " " : "";
        return names;
    };
    step();
    // Second's box starts at 400, 1000 and First's ends at 500, 1100, so they share a corner and
    // the later one waits. Aside begins at 700 and touches neither.
    EXPECT_EQ(shown(), "First Aside ");
    all.get("First").setActive(false);
    step();
    EXPECT_EQ(shown(), "Second Aside ");
    all.get("Message").setActive(true);
    step();
    // The message reaches from 650 to 950 across, over Aside but not as far as Second, which ends
    // at 600.
    EXPECT_EQ(shown(), "Second ");
    all.get("Message").setActive(false);
    step();
    EXPECT_EQ(shown(), "Second Aside ");
}
