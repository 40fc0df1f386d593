/*
 * Draws small scenes into an offscreen target and reads back the colour at chosen places of the
 * world. The fixture puts a camera and a ball into the shared World, and seenAt() draws a new
 * picture on each call, so a test changes the scene and simply looks again. The camera's own
 * projection finds the pixel to read. The last test therefore checks that projection against the
 * camera's rays.
 */
#include "tests/Common.h"

#include <GLES3/gl3.h>

#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"
#include "engine/render/WorldDrawer.h"
#include "engine/render/effects/HealthBar.h"
#include "engine/render/gpu/Device.h"
#include "engine/render/gpu/Target.h"
#include "engine/render/models/ModelView.h"

namespace {

// A camera that looks at a red ball from ten metres.
class WorldDrawerTest : public testing::Test
{
protected:
    WorldDrawerTest()
    {
        Device::get();
        cameraObject.setPosition({0, 1, -10});
        const char* const text = R"({"colours": {"red": "#FF0000"},
            "parts": {"ball": {"shape": "ball 2 2 2", "colour": "red", "at": "0 1 0"}}})";
        ball.show(std::make_shared<Model>("ball", text));
    }

    ~WorldDrawerTest() override
    {
        cameraObject.destroy();
        ballObject.destroy();
        // The World outlives the test, so the objects are removed here at once instead of staying
        // for the next one.
        World::get().removeDestroyed();
    }

    // What a player sees at a place in the world.
    Colour seenAt(vec3 place)
    {
        const Target target({90, 160});
        glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer());
        drawWorld(target.size);
        Device::get().checkErrors("test");

        const vec2 canvas = Screen::get().canvasSize();
        // The canvas and the target differ in size, so the point goes through a fraction of the
        // canvas: the middle of any canvas becomes pixel 45, 80. The place must lie before the
        // camera, since canvasPoint() is empty for one behind it.
        const vec2 at = *camera.canvasPoint(place) / canvas * vec2(target.size);
        std::array<uint8_t, 4> seen{};
        // OpenGL counts rows from the bottom and the canvas from the top: row 0 of the canvas is
        // row 159 here.
        glReadPixels(int(at.x), target.size.y - 1 - int(at.y), 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, seen.data());
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        return Colour(seen[0], seen[1], seen[2], seen[3]) / 255.0f;
    }

    static bool isRed(Colour seen) { return seen.r > 0.5f && seen.g < 0.4f && seen.b < 0.4f; }

    Object& cameraObject = Object::create("Camera");
    Camera& camera = cameraObject.add<Camera>();
    Object& ballObject = Object::create("Ball");
    ModelView& ball = ballObject.add<ModelView>();
};

} // namespace

TEST_F(WorldDrawerTest, ShowsFiguresWhereTheyStandUntilTheyFallApart)
{
    EXPECT_TRUE(isRed(seenAt({0, 1, 0})));
    // The ball reaches one metre from its centre, so 1.2 is just beside it.
    EXPECT_FALSE(isRed(seenAt({1.2f, 1, 0})));

    ballObject.setPosition({1.2f, 0, 0});
    EXPECT_TRUE(isRed(seenAt({1.2f, 1, 0})));
    EXPECT_FALSE(isRed(seenAt({-0.8f, 1, 0})));

    ball.fade = 0.9f;
    EXPECT_FALSE(isRed(seenAt({1.2f, 1, 0})));
    // Without this the ball would stay hidden by its fade, and the check of setActive() would
    // prove nothing.
    ball.fade = 0;
    ballObject.setActive(false);
    EXPECT_FALSE(isRed(seenAt({1.2f, 1, 0})));
}

TEST_F(WorldDrawerTest, LeavesOutWhatCannotBeDrawn)
{
    // This model names a colour that it doesn't define. If it were drawn, its size would hide the
    // red ball.
    const char* const text = R"({"parts": {"ball": {"shape": "ball 9 9 9", "colour": "blue"}}})";
    ModelView& faulty = Object::create("Faulty", &ballObject).add<ModelView>();
    faulty.show(std::make_shared<Model>("faulty", text));
    for (int pictures = 0; pictures < 3; ++pictures)
        EXPECT_TRUE(isRed(seenAt({0, 1, 0})));
    // Three pictures with the same fault may report it only once.
    expectErrors(1);
}

TEST_F(WorldDrawerTest, ShadowsFallToTheRightAndAway)
{
    cameraObject.setPosition({0, 4, -30});
    cameraObject.setAngles({8, 0, 0});
    // The two places mirror each other left and right of the ball, so the shadow is what tells
    // them apart.
    const Colour bare = seenAt({-1.3f, 0, 0.85f});
    EXPECT_LT(seenAt({1.3f, 0, 0.85f}).g, bare.g - 0.1f);

    // That of a ball in the air would lie beside it like a thing of its own.
    ballObject.setPosition({0, 2, 0});
    EXPECT_EQ(seenAt({2.2f, 0, 1.4f}), bare);
}

TEST_F(WorldDrawerTest, BarsShowThroughEverythingAsFarAsTheyAreFull)
{
    Object& place = Object::create("Bar", &ballObject);
    // The bar lies inside the ball, where anything that respects depth would be hidden.
    place.setPosition({0, 1, 0.5f});
    HealthBar& bar = place.add<HealthBar>();
    bar.width = 1.6f;
    bar.fraction = 0.5f;
    // The bar spans -0.8 to 0.8 and is half full, so these are the middles of its full and its
    // empty half.
    const Colour full = seenAt({-0.4f, 1, 0.5f}), empty = seenAt({0.4f, 1, 0.5f});
    EXPECT_GT(full.g, full.r);
    EXPECT_GT(empty.r, empty.g);
    EXPECT_FALSE(isRed(empty));
}

TEST_F(WorldDrawerTest, LooksNeverChangeTheGamesChances)
{
    Random::game().seed(3);
    // The number that seed 3 gives first. If showing or drawing a model took one from the game's
    // generator, the second draw below would differ.
    const int expected = Random::game().range(0, 1 << 30);
    Random::game().seed(3);
    Object::create("Another", &ballObject).add<ModelView>().show(ball.model());
    seenAt({0, 1, 0});
    EXPECT_EQ(Random::game().range(0, 1 << 30), expected);
}

TEST_F(WorldDrawerTest, ARayGoesThroughThePointThatTheCanvasShows)
{
    camera.view = 40;
    cameraObject.setAngles({21, 10, 0});
    camera.shift = {0.01f, -0.02f};
    for (const vec3 place : {vec3(0, 1, 0), vec3(2, 0, 5), vec3(-3, 4, 20)}) {
        const Ray ray = camera.ray(*camera.canvasPoint(place));
        const vec3 away = place - ray.origin;
        // What is left of the way to the place without its part along the ray is the distance
        // between the two, here less than a millimetre.
        EXPECT_LT(glm::length(away - ray.direction * glm::dot(away, ray.direction)), 1e-3f);
        EXPECT_GT(glm::dot(away, ray.direction), 0);
    }
    EXPECT_FALSE(camera.canvasPoint({0, 1, -20}));
}
