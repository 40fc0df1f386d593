/*
 * Plays the animations of Control() on small scenes built from markup and checks scales, places
 * and callbacks at chosen moments. Show builds the scene, Run lets game time pass, and Tell gives
 * a callback that adds its word and a space to story. Because story keeps growing through a test,
 * comparing it shows both how often and in which order callbacks came. Many checks come in pairs,
 * one just before an event and one just after it.
 */
#include "tests/game/ui/UiTest.h"

using AnimationControlTest = UiTest;

// --- windows

struct WindowCase
{
    PanelAnimType type;
    bool isShow;
    // The whole text expected in story, empty for the cases that end without calling back.
    const char* callback;
    float root;
    float content;
    vec2 place;
};

class WindowTest : public UiTest, public testing::WithParamInterface<WindowCase>
{
};

TEST_P(WindowTest, EndsExactlyAndReportsOnce)
{
    const auto [type, isShow, callback, root, content, place] = GetParam();
    Object& window = Show("<Image name='Mask' colour='#301A0A80'/> <Object name='Content'/>");
    Object& inner = window.get("Content");
    Image& mask = window.get<Image>("Mask");
    // Starts at the opposite end, so a window that never changed its scale would fail.
    window.setScale(isShow ? 0 : 1);

    Control().P_ShowHidePanelRoot(isShow, inner, mask, window, type, Tell("done"));
    Run(0.1f);
    // An opening root is at full size early on, and a closing one is still at full size here, so
    // both directions expect 1.
    EXPECT_EQ(window.scale(), vec3(1));
    EXPECT_EQ(story, "");
    Run(0.3f);
    EXPECT_EQ(story, callback);
    EXPECT_EQ(window.scale(), vec3(root));
    EXPECT_EQ(inner.scale(), vec3(content));
    EXPECT_EQ(vec2(inner.position()), place);
    // The mask starts at alpha 0x80, about 0.5, so neither 0.6 nor 0 can be left over from the
    // markup.
    EXPECT_EQ(mask.alpha(), isShow ? 0.6f : 0);
}

using enum PanelAnimType;
// Closing by scale shrinks the content to 0, while the sliding styles leave it at scale 1 and 1080
// units to the left or right.
INSTANTIATE_TEST_SUITE_P(All, WindowTest,
                         testing::Values(WindowCase{Panel_CenterScale, true, "done ", 1, 1, {0, 0}},
                                         WindowCase{Panel_CenterScale, false, "done ", 0, 0, {0, 0}},
                                         WindowCase{Panel_LeftInLeftOut, true, "done ", 1, 1, {0, 0}},
                                         WindowCase{Panel_LeftInLeftOut, false, "", 0, 1, {-1080, 0}},
                                         WindowCase{Panel_DownInRightOut, true, "", 1, 1, {0, 0}},
                                         WindowCase{Panel_DownInRightOut, false, "", 0, 1, {1080, 0}},
                                         WindowCase{Panel_UpInRightOut, true, "", 1, 1, {0, 0}},
                                         WindowCase{Panel_UpInRightOut, false, "", 0, 1, {1080, 0}}));

TEST_F(AnimationControlTest, RowsFollowTheFirstOne)
{
    Object& window =
        Show("<Image name='Mask'/> <Object name='Content'> <Object name='Row'/> <Object name='Row'/>"
             "<Object name='Row'/> </Object>");
    Object* const rows[] = {&window.get("Content/Row"), &window.get("Content/Row[1]"),
                            &window.get("Content/Row[2]")};
    Control().P_PanelLeftInLeftOutWithScale(true, window.get("Content"), rows, window.get<Image>("Mask"),
                                            window, Tell("done"));
    EXPECT_EQ(rows[2]->position().x, -1200);
    // The rows start one after another: at 0.4 s the first is at full size while the third still
    // waits at -1200.
    Run(0.4f);
    EXPECT_EQ(rows[0]->scale(), vec3(1));
    EXPECT_EQ(rows[2]->position().x, -1200);
    Run(0.15f);
    EXPECT_EQ(story, "");
    Run(0.1f);
    EXPECT_EQ(story, "done ");
    // The callback came between 0.55 and 0.65 s; the rows get 0.3 s more before their places are
    // checked, so this test does not tie the two together.
    Run(0.3f);
    for (const Object* row : rows)
        EXPECT_EQ(row->position().x, 0);
}

// --- cards

TEST_F(AnimationControlTest, AMergeLandsPulsesAndSettles)
{
    Object& board = Show("<Object name='A' box='0 0 226 226'/> <Object name='B' box='500 0 226 226'/>");
    Object& source = board.get("A");
    Object& target = board.get("B");
    // 5 units of the world apart: 0.15 s, and 0.12 s if the player does it.
    Control().CompositeAnim(source, target, false, Tell("landed"), Tell("settled"));
    // The third argument says that no player did this, so the 0.15 s hold: silence at 0.1 s and
    // the landing 0.05 s later.
    Run(0.1f);
    EXPECT_EQ(story, "");
    Run(0.05f);
    EXPECT_EQ(story, "landed ");
    EXPECT_FALSE(source.isActiveSelf());
    EXPECT_LT(glm::distance(source.worldPosition(), target.worldPosition()), 1e-4f);
    Run(0.5f);
    EXPECT_EQ(story, "landed settled ");
    EXPECT_EQ(target.scale(), vec3(1));
}

TEST_F(AnimationControlTest, CardsComeToTheirPlaces)
{
    Object& board = Show("<Object name='Card' box='640 900 226 226'/>");
    Object& card = board.get("Card");
    Control().SinglePlaceAnim(card, Tell("spawned"));
    EXPECT_EQ(card.scale(), vec3(0));
    Run(0.2f);
    EXPECT_EQ(card.scale(), vec3(1));
    // Full size is reached by 0.2 s but the callback comes up to 0.05 s later, so the next
    // animation waits for it.
    EXPECT_EQ(story, "");
    Run(0.05f);
    Control().PlaceItemAnim(card, Tell("placed"));
    Run(0.2f);
    EXPECT_EQ(card.scale(), vec3(1));
    Control().RestoreAnim(card, Tell("back"));
    Run(0.2f);
    EXPECT_EQ(card.position(), vec3(0));
    EXPECT_EQ(story, "spawned placed back ");
}

// --- texts

TEST_F(AnimationControlTest, CountersPassThroughTheirSteps)
{
    struct Case
    {
        bool isAdd;
        const char* from;
        const char* by;
        const char* shown;
    };
    // The change is shown in five steps: 500 gives 100 each, 50 gives 10 each. A fifth of 4 is
    // below one, so 7 stays until the total of 11 appears.
    for (const auto& [isAdd, from, by, shown] :
         {Case{true, "1000", "500", "1.1K 1.2K 1.3K 1.4K 1.5K "}, Case{true, "7", "4", "7 11 "},
          Case{false, "900", "50", "890 880 870 860 850 "}}) {
        Text& text = Show("<Text name='Coins'/>").get<Text>("Coins");
        std::string seen;
        Control().P_TextContentUpAnimStr(text, isAdd, from, by, Tell("done"));
        for (int tick = 0; tick < 60; ++tick) {
            const std::string before = text.text();
            step();
            // Notes just the changes, so a number shown for several ticks, such as the 7, is
            // written once.
            if (text.text() != before)
                seen += text.text() + " ";
        }
        EXPECT_EQ(seen, shown);
    }
    EXPECT_EQ(story, "done done done ");
}

TEST_F(AnimationControlTest, PowerCountsUpOnly)
{
    Text& text = Show("<Text name='Power'/>").get<Text>("Power");
    Control().P_TextContentUpAnimInt(text, 10, 5, Tell("down"));
    // With a goal below the start the callback comes within the call itself, and the text is left
    // untouched.
    EXPECT_EQ(story, "down ");
    EXPECT_EQ(text.text(), "");

    Control().P_TextContentUpAnimInt(text, 0, 25, Tell("up"));
    // The first number is there before any time passes; the last one is 26, although 25 was passed
    // in.
    EXPECT_EQ(text.text(), "2");
    Run(1);
    EXPECT_EQ(text.text(), "26");
    EXPECT_EQ(story, "down up ");
}

TEST_F(AnimationControlTest, RisingCoinsGoBackToTheirPlace)
{
    Object& card = Show("<Image name='Coin'> <Text name='Amount'/> </Image>");
    Object& coin = card.get("Coin");
    const vec3 home = coin.worldPosition();
    // The second round would start 2.1 too high if the first had not put the coin back.
    for (int times = 0; times < 2; ++times) {
        Control().AddCoinsTxtAnim(card.get<Image>("Coin"), card.get<Text>("Coin/Amount"), Tell("credit"),
                                  1.8f);
        Run(0.6f);
        EXPECT_NEAR(coin.worldPosition().y, home.y + 2.1f, 1e-4);
        Run(0.5f);
        EXPECT_FALSE(coin.isActiveSelf());
        EXPECT_EQ(coin.worldPosition(), home);
    }
    EXPECT_EQ(story, "credit credit ");
}

// --- buttons

TEST_F(AnimationControlTest, PopsEndAtFullSize)
{
    Object& probe = Show("<Object name='A'/> <Object name='B'/>");
    Object& a = probe.get("A");
    Object& b = probe.get("B");
    Control().P_LargenAnimTwo(a, b, Tell("changed"));
    Run(0.1f);
    EXPECT_EQ(story, "");
    Run(0.05f);
    EXPECT_EQ(story, "changed ");
    Run(0.5f);
    EXPECT_EQ(a.scale(), vec3(1));
    EXPECT_EQ(b.scale(), vec3(1));

    Control().P_LargenSmallAnim(a, false, Tell("turned"), 0.2f, 1.1f);
    Run(0.2f);
    // After the first 0.2 s the scale stands exactly at 0.85, and the same time again brings it
    // back to 1.
    EXPECT_EQ(a.scale(), vec3(0.85f));
    Run(0.2f);
    EXPECT_EQ(a.scale(), vec3(1));
    EXPECT_EQ(story, "changed turned ");
}

TEST_F(AnimationControlTest, TheBoardsFrameComesBackButForTheParcel)
{
    Object& frame =
        Show("<Object name='Express'/> <Object name='Auto'/> <Object name='Double'/> <Object name='Root'/>");
    Object& express = frame.get("Express");
    Object& automatic = frame.get("Auto");
    Object& twice = frame.get("Double");
    Object& root = frame.get("Root");

    Control().DirectIntoShrinkState(express, automatic, twice, root, vec3(1, 2, 0));
    EXPECT_EQ(root.scale(), vec3(0));
    Control().P_ScaleToPosAnim(express, automatic, twice, root, Tell("free"));
    Run(0.6f);
    // Three full scales add up to 3, so one comparison covers root, automatic and twice. The
    // parcel, express, stays at 0.
    EXPECT_EQ(root.scale() + automatic.scale() + twice.scale(), vec3(3));
    EXPECT_EQ(express.scale(), vec3(0));
    EXPECT_EQ(story, "free ");
}

using Movements = UiTest;

TEST_F(Movements, CardsMeetACounterIsSquashedAndWordsRise)
{
    Object& all =
        Show("<Image name='A' box='0 0 9 9'/> <Image name='B' box='500 0 9 9'/> <Image name='Counter'/>"
             "<Text name='Words' active='no'/>");
    const vec3 place(1, 2, all.worldPosition().z);
    Control().WaitToComposite(all.get("A"), all.get("B"), place, Tell("met"), Tell("settled"));
    Control().AddCoinsAni(all.get("Counter"), Tell("counted"));
    Control().P_HintTransAnim(all.get<Text>("Words"), 1, 3, 0.15f);
    Run(0.15f);
    EXPECT_EQ(all.get("Counter").scale().y, 0.8f);
    // The words start at height 1 and rise by 3, which gives 4 after 0.15 s.
    EXPECT_NEAR(all.get("Words").worldPosition().y, 4, 0.001);
    EXPECT_TRUE(all.get("Words").isActive());

    Run(0.45f);
    EXPECT_EQ(story, "met counted settled ");
    EXPECT_LT(glm::distance(all.get("B").worldPosition(), place), 0.001);
    EXPECT_EQ(all.get("B").scale() + all.get("Counter").scale(), vec3(2));
    EXPECT_FALSE(all.get("A").isActive() || all.get("Words").isActive());
}

using HintPop = UiTest;

TEST_F(HintPop, RisesAboveItsTextAndTakesItAlong)
{
    Object& both = Show("<Image name='Backing' box='0 0 200 50'/> <Text name='Words' box='440 800 200 50'/>");
    Object& backing = both.get("Backing");
    Object& words = both.get("Words");
    Control().P_ShowHintInfoAnim(words.get<Text>(""), backing, Colour(1));
    Run(0.9f);
    // Compares the two with each other and not with fixed places, since both move.
    EXPECT_EQ(backing.position().y, words.position().y + 50);
    Run(0.3f);
    EXPECT_FALSE(backing.isActiveSelf());
    EXPECT_FALSE(words.isActiveSelf());
}

TEST_F(AnimationControlTest, AShopComesBackAtOnceAndShrinksInItsTime)
{
    Object& shop = Show("<Image name='Sign'/>");
    shop.setActive(false);
    shop.setScale(0);
    Control().P_ScaleShopAnim(shop, {1, 2, 0}, Tell("there"));
    // The shop was hidden at scale 0, so these checks right after the call show that no time is
    // needed to bring it back.
    EXPECT_TRUE(shop.isActive());
    EXPECT_EQ(shop.scale(), vec3(1));

    const Colour red(1, 0, 0, 1);
    Control().P_ChangeColor(shop.get<Image>("Sign"), red);
    Control().P_NormalScale(shop, false, 0.3f, Tell("gone"));
    Run(0.2f);
    // 0.2 s is enough for the colour but not for the 0.3 s shrink, so gone is still absent.
    EXPECT_EQ(story, "there ");
    EXPECT_EQ(shop.get<Image>("Sign").colour(), red);
    Run(0.2f);
    EXPECT_EQ(story, "there gone ");
    EXPECT_EQ(shop.scale(), vec3(0));
}
