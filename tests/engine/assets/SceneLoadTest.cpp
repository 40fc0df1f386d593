/*
 * Takes a scene load from its first job to the change of scene and checks what becomes of the old
 * objects. The witnesses of the new scene write their calls into one shared string, which the
 * first test clears before it begins. Jobs, activation and destruction move on with the engine's
 * steps, so the number of steps before each check matters.
 */
#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Elements.h"
#include "engine/assets/SceneLoad.h"

namespace {

std::string calls;

// Writes down its life, and whether the old scene is still there.
struct Witness : Behaviour
{
    void wake() override { note("wake"); }
    void start() override { note("start"); }
    void update(float) override { note("update"); }

    void note(const char* call) const
    {
        // An exclamation mark would tell that "Old" could still be found during the call; the
        // expected text has none.
        calls += object().name() + "." + call + (World::get().find("Old") ? "! " : " ");
    }
};

std::shared_ptr<const Template> findNext()
{
    return std::make_shared<Template>("main", R"(<Object><Witness name="A"/><Witness name="B"/></Object>)");
}

} // namespace

TEST(SceneLoad, TakesThePlaceOfTheOldScene)
{
    Elements::get().add<Witness>("witness");
    calls.clear();
    const Handle<Object> old = &Object::create("Old");
    Object& lasting = Object::create("Lasting");
    lasting.survivesScenes = true;

    SceneLoad& load = SceneLoad::get();
    int read = 0;
    load.begin({[&] { ++read; }, [&] { ++read; }, [&] { ++read; }}, findNext);
    EXPECT_EQ(load.progress(), 0);
    step();
    // One of three jobs at a share of 0.9 gives 0.3. The last tenth comes with the activation.
    EXPECT_FLOAT_EQ(load.progress(), 0.3f);
    for (int i = 0; i < 5; ++i)
        step();
    EXPECT_EQ(read, 3);
    EXPECT_EQ(load.progress(), 0.9f);
    EXPECT_TRUE(old);

    load.activate();
    // Activating is a request: the old object lives until the next step.
    EXPECT_TRUE(old);
    step();
    EXPECT_EQ(load.progress(), 1);
    EXPECT_FALSE(old);
    EXPECT_EQ(World::get().find("Lasting"), &lasting);
    EXPECT_EQ(calls, "A.wake B.wake A.start B.start A.update B.update ");

    // It has outlived one change of scene, so it is destroyed by hand.
    lasting.destroy();
    World::get().clearScene();
    step();
}

TEST(SceneLoad, ThatFindsNothingLeavesTheOldSceneAlone)
{
    expectErrors(1);
    Object& old = Object::create("Old");
    SceneLoad::get().begin({}, [] { return nullptr; });
    SceneLoad::get().activate();
    step();
    step();
    EXPECT_EQ(World::get().find("Old"), &old);
    old.destroy();
    step();
}
