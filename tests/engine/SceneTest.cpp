/*
 * Checks the scene's rules step by step: when a behaviour's methods are called, how objects are
 * found and placed, how rectangles follow their parent, and in which order tweens, delayed calls
 * and routines run. Time passes only through step(), sixty to the second. The tests share one
 * world, so they destroy what they create and step once more.
 */
#include "tests/Common.h"

#include "engine/Engine.h"

namespace {

struct Counter : Behaviour
{
    std::string calls;

    void wake() override { calls += "w"; }
    void start() override { calls += "s"; }
    void update(float) override { calls += "u"; }
    void activated() override { calls += "+"; }
    void deactivated() override { calls += "-"; }
};

} // namespace

TEST(Scene, LifeOfABehaviour)
{
    Object& parent = Object::create("parent");
    parent.setActive(false);
    Object& child = Object::create("child", &parent);
    Counter& counter = child.add<Counter>();
    step();
    EXPECT_EQ(counter.calls, "");

    parent.setActive(true);
    // Activation calls wake() and activated() at once, while start() waits for the next step, just
    // before the first update().
    EXPECT_EQ(counter.calls, "w+");
    step();
    step();
    parent.setActive(false);
    step();
    parent.setActive(true);
    // Two steps gave "su" and "u". The step while hidden gave nothing, and coming back calls
    // activated() without a second wake() or start().
    EXPECT_EQ(counter.calls, "w+suu-+");

    const Handle<Object> handle = &child;
    parent.destroy();
    // The handle and find() lose the object as soon as it is destroyed, before the next step.
    EXPECT_FALSE(handle);
    EXPECT_EQ(World::get().find("parent"), nullptr);
    step();
}

TEST(Scene, PathsAndPlaces)
{
    Object& root = Object::create("root");
    Object& a = Object::create("item", &root);
    Object& b = Object::create("item", &root);
    b.setActive(false);
    // Indices among equal names start at 0, and inactive objects count. A missing path gives null
    // from find() but throws from get().
    EXPECT_EQ(World::get().find("root/item[1]"), &b);
    EXPECT_EQ(root.find("item[2]"), nullptr);
    EXPECT_THROW(root.get("item/none"), std::runtime_error);

    root.setPosition({1, 0, 0});
    root.setAngles({0, 90, 0});
    root.setScale(2);
    a.setPosition({0, 0, 1});
    // Turned by 90 degrees about y, the parent's z axis points along x: 1 + 2 * 1 = 3.
    EXPECT_NEAR(a.worldPosition().x, 3, 1e-5);
    // Leaving the parent keeps the place in the world, so the local values take over the parent's
    // turn and scale.
    a.setParent(nullptr);
    EXPECT_NEAR(a.position().x, 3, 1e-5);
    EXPECT_NEAR(a.angles().y, 90, 1e-3);
    EXPECT_NEAR(a.scale().z, 2, 1e-5);
    a.destroy();
    root.destroy();
    step();
}

TEST(Scene, RectanglesFollowTheirParent)
{
    Object& panel = Object::create("panel");
    panel.setSize({1080, 1920});
    Object& bottom = Object::create("bottom", &panel);
    bottom.setAnchors({.min = {0.5f, 0}, .max = {0.5f, 0}, .size = {200, 100}}, {0, 80});
    Object& all = Object::create("all", &panel);
    all.setAnchors({.min = {0, 0}, .max = {1, 1}}, {0, 0});
    // Positions count from the panel's centre: -1920 / 2 + 80 = -880, and with the taller panel
    // -2340 / 2 + 80 = -1090.
    EXPECT_EQ(bottom.position().y, -880);

    panel.setSize({1080, 2340});
    EXPECT_EQ(bottom.position().y, -1090);
    EXPECT_EQ(bottom.anchoredPosition().y, 80);
    EXPECT_EQ(all.size().y, 2340);
    panel.destroy();
    step();
}

TEST(Tweens, EndExactlyAndTogetherWithDelayedCalls)
{
    Object& object = Object::create("object");
    object.setScale(0);
    vec3 seen(0);
    Scheduler::get().after(0.2f, [&] { seen = object.scale(); });
    tween::scale(object, 1, 0.2f).ease(Ease::OutBack);
    for (int i = 0; i < 12; ++i)
        step();
    // OutBack overshoots on its way, yet the end is exact, and a call due in the same tick already
    // sees it.
    EXPECT_EQ(object.scale(), vec3(1));
    EXPECT_EQ(seen, vec3(1));
    object.destroy();
    step();
}

namespace {

Routine count(int& steps)
{
    ++steps;
    co_await seconds(0);
    ++steps;
    co_await seconds(0.1f);
    ++steps;
}

} // namespace

TEST(Scheduler, RoutinesAndCalls)
{
    Object& object = Object::create("object");
    Counter& host = object.add<Counter>();
    int steps = 0;
    host.run(count(steps));
    // A routine runs up to its first co_await inside run(). Waiting for 0 seconds still costs one
    // step, and 0.1 seconds cost six.
    EXPECT_EQ(steps, 1);
    step();
    EXPECT_EQ(steps, 2);

    int calls = 0;
    Scheduler::get().every(
        0.1f, 3, [&] { ++calls; }, &object);
    for (int i = 0; i < 6; ++i)
        step();
    EXPECT_EQ(steps, 3);
    EXPECT_EQ(calls, 1);
    object.destroy();
    for (int i = 0; i < 20; ++i)
        step();
    // The repeated call is tied to the object and ends with it.
    EXPECT_EQ(calls, 1);
}
