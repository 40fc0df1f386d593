/*
 * Builds objects from templates written as XML and checks the copies: their values, the order in
 * which they wake, their places on screens of different heights, and the messages for faulty text.
 * A small component reads its words from the template and, when it wakes, notes itself in a shared
 * list and gathers the words of the others it can find. That list is static, so it has to be
 * cleared before each test.
 */
#include "tests/Common.h"

#include "engine/assets/Assets.h"
#include "engine/assets/Attributes.h"
#include "engine/assets/Elements.h"
#include "engine/platform/Screen.h"
#include "tests/engine/SceneTest.h"

namespace {

struct Sign : Component
{
    static inline std::vector<std::string> woken;

    std::string words;
    std::string neighbour;

    void read(const pugi::xml_node& node) override
    {
        words = attribute::text(node, "words");
        // The colour is not kept. It is read so that a wrong one throws, which the test of faults
        // relies on.
        attribute::colour(node, "colour");
    }
    void wake() override
    {
        // Finds the others only if they are already there and have read their words, so the result
        // tells whether the whole copy was built before the first wake.
        for (Sign* sign : World::get().root().componentsBelow<Sign>())
            if (sign != this && sign->object().isActive())
                neighbour += sign->words;
        woken.push_back(words);
    }
};

class Templates : public SceneTest
{
protected:
    void SetUp() override
    {
        Elements::get().add<Sign>("sign");
        Sign::woken.clear();
    }
    void TearDown() override
    {
        // The size of the screen outlives a test, so it is put back for the next one.
        SceneTest::TearDown();
        Screen::get().setSize(1080, 1920);
    }
};

} // namespace

TEST_F(Templates, AreCopiedWithEverythingThatTheySay)
{
    // A <sign/> without a name of its own adds the component to the object around it, while <Sign
    // name="Blade"> becomes a child that carries it.
    const Template sword("sword", R"(
        <Object tag="playGuard" scale="2">
            <sign words="a"/>
            <!-- held in the hand -->
            <Sign name="Blade" at="0 1 0" turn="0 90 0" scale="1 2 3" words="b"/>
            <Object name="Hidden" turn="45" active="no"><sign words="c"/></Object>
        </Object>)");

    Object& copy = sword.instantiate();
    EXPECT_EQ(copy.name(), "sword(Clone)");
    EXPECT_EQ(copy.tag, "playGuard");
    EXPECT_FALSE(copy.hasAnchors());
    const Object& blade = copy.get("Blade");
    // The root's scale of 2 doubles the child's place from 1 to 2. The child's own scale below is
    // local and stays as written.
    EXPECT_EQ(blade.worldPosition(), vec3(0, 2, 0));
    EXPECT_EQ(blade.scale(), vec3(1, 2, 3));
    EXPECT_NEAR(blade.angles().y, 90, 1e-3);

    // "c" is missing because its object is inactive; it wakes further down, when it is shown.
    EXPECT_EQ(Sign::woken, (std::vector<std::string>{"a", "b"}));
    // "a" woke first and still found "b", so waking begins after the last child is built.
    EXPECT_EQ(copy.component<Sign>()->neighbour, "b");
    // A turn of one number goes around z, while three numbers give all the angles.
    EXPECT_NEAR(copy.get("Hidden").angles().z, 45, 1e-3);
    copy.get("Hidden").setActive(true);
    EXPECT_EQ(Sign::woken.back(), "c");
}

TEST_F(Templates, OfAHiddenRootWakeOnlyWhenShown)
{
    Object& copy = Template("panel", R"(<Sign words="a" active="no"/>)").instantiate();
    EXPECT_TRUE(Sign::woken.empty());
    copy.setActive(true);
    EXPECT_EQ(Sign::woken.size(), 1);
}

TEST_F(Templates, OfAScenePutTheirChildrenOnTop)
{
    Template("main", R"(<Object><Sign name="A" words="a"/><Sign name="B" words="b"/></Object>)")
        .instantiateScene();
    EXPECT_EQ(Sign::woken, (std::vector<std::string>{"a", "b"}));
    // As with a single copy, A wakes before B and yet sees it.
    EXPECT_EQ(World::get().find("A")->component<Sign>()->neighbour, "b");
}

TEST_F(Templates, FollowTheHeightOfTheScreen)
{
    const Template panel("panel", R"(
        <Object>
            <Object name="Title" box="40 24 200 100" anchor="top"/>
            <Object name="Frame" box="140 500 800 890" pivot="0 0">
                <Object name="Inner" box="10 20 30 40" anchor="top"/>
            </Object>
            <Object name="Tabs" box="0 1770 1080 150" anchor="bottom"/>
            <Object name="Shade"/>
        </Object>)");

    // The upper edge of each rectangle, counted from the top of the screen.
    const struct
    {
        int height;
        float title, frame, tabs;
    } cases[] = {{1920, 24, 500, 1770}, {2340, 24 + 46, 500 + 210, 2190}, {2130, 24 + 23, 500 + 105, 1980}};

    for (const auto& expected : cases) {
        SCOPED_TRACE(expected.height);
        Object& canvas = Object::create("Canvas");
        // Drawn on one screen, then moved to the other: both must come out the same.
        for (const int height : {expected.height, 1920, expected.height}) {
            Screen::get().setSize(1080, height);
            // The template is copied in the first round; the other two merely resize the canvas.
            // For 2340 the rounds are 2340, 1920, 2340, so a shift added twice would show.
            canvas.setSize(Screen::get().canvasSize());
            if (canvas.childCount() == 0)
                panel.instantiate(&canvas);
        }

        const Object& copy = canvas.child(0);
        const auto top = [&](const char* path) {
            const Object& object = copy.get(path);
            // World places count upwards from the middle of the canvas, so the upper edge is taken
            // away from half the height.
            return float(expected.height) / 2 - object.worldPosition().y - object.box().max.y;
        };
        EXPECT_FLOAT_EQ(top("Title"), expected.title);
        EXPECT_FLOAT_EQ(top("Frame"), expected.frame);
        // Inside another box an anchor adds no shift: Inner stays 20 below the edge of its frame
        // on all three screens.
        EXPECT_FLOAT_EQ(top("Frame/Inner"), expected.frame + 20);
        EXPECT_FLOAT_EQ(top("Tabs"), expected.tabs);
        EXPECT_EQ(copy.get("Shade").size(), vec2(1080, expected.height));
        // The pivot 0 0 puts the frame's position on its left edge, 140 from the left of a canvas
        // whose middle is at 540.
        EXPECT_EQ(copy.get("Frame").worldPosition().x, 140 - 540);
        canvas.destroy();
    }
}

TEST_F(Templates, NameTheLineOfAFault)
{
    const struct
    {
        const char* xml;
        // How the error has to begin; whatever follows it is free.
        const char* message;
    } cases[] = {
        {"<Object>\n<Image>\n</Object>", "hut, line 3: "},
        {"<Object>\n<Object>\n<wheel/></Object></Object>", "hut, line 3: there is no component \"wheel\""},
        {"<Object>\n<Object box=\"1 2 3\"/></Object>",
         "hut, line 2: <Object> box=\"1 2 3\" should be four numbers"},
        {"<Object\nactive=\"maybe\"/>", "hut, line 1: "},
        {"<Object>\n\n<sign colour=\"red\"/></Object>",
         "hut, line 3: <sign> colour=\"red\" should be a colour"},
        {"", "hut, line 1: "},
    };
    for (const auto& wrong : cases) {
        try {
            Template("hut", wrong.xml).instantiate();
            // Reached when the faulty text was accepted without an error.
            ADD_FAILURE() << wrong.xml;
        } catch (const std::runtime_error& e) {
            // rfind from position 0 can match at the beginning alone, which makes this a test of
            // the prefix.
            EXPECT_EQ(std::string(e.what()).rfind(wrong.message, 0), 0) << e.what();
        }
        // A copy that fails halfway must not leave its root in the world.
        EXPECT_EQ(World::get().find("hut(Clone)"), nullptr);
    }
}
