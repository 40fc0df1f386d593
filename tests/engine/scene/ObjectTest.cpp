/*
 * Follows the life of objects through a Diary, which writes one letter for each call it hears: w
 * for wake, s for start, u for update, + and - for switching on and off. Tests compare the letters
 * with the expected row. Through its hook a Diary can also change the scene in the middle of a
 * call, which is how the tests reach changes that happen while the scene is being walked through.
 */
#include "tests/Common.h"

#include "tests/engine/SceneTest.h"

namespace {

// Writes down its life and may do something in it.
struct Diary : Behaviour
{
    using Behaviour::Behaviour;

    std::string calls;
    std::function<void(char)> also = [](char) {};

    void note(char call)
    {
        // The letter is written before the hook runs, so a call is on record even if the hook
        // destroys the object.
        calls += call;
        also(call);
    }
    void wake() override { note('w'); }
    void start() override { note('s'); }
    void update(float) override { note('u'); }
    void activated() override { note('+'); }
    void deactivated() override { note('-'); }
};

class Objects : public SceneTest
{
protected:
    static Diary& make(const char* name, Object* parent = nullptr)
    {
        return Object::create(name, parent).add<Diary>();
    }
};

} // namespace

TEST_F(Objects, WakeStartAndUpdateWhileActive)
{
    Object& parent = Object::create("parent");
    parent.setActive(false);
    Diary& diary = make("child", &parent);
    step();
    EXPECT_EQ(diary.calls, "");

    parent.setActive(true);
    // Waking and switching on happen within setActive(), while start waits for the next tick.
    EXPECT_EQ(diary.calls, "w+");
    run(2);
    parent.setActive(false);
    step();
    parent.setActive(true);
    // The second time there is only a +: wake and start come once in a life.
    EXPECT_EQ(diary.calls, "w+suu-+");
    diary.setEnabled(false);
    step();
    // Switching off the component alone stops its updates but writes no -, unlike switching off
    // its object.
    EXPECT_EQ(diary.calls, "w+suu-+");
}

TEST_F(Objects, VanishForOthersAtOnce)
{
    Diary& diary = make("object");
    const Handle<Object> handle = &diary.object();
    const Handle<Diary> component = &diary;
    diary.object().destroy();
    EXPECT_FALSE(handle);
    EXPECT_FALSE(component);
    // The object can still be reached through the diary, but even a new handle to it is empty.
    EXPECT_FALSE(Handle<Object>(&diary.object()));
    EXPECT_EQ(World::get().find("object"), nullptr);
    // There was no tick, so it never started.
    EXPECT_EQ(diary.calls, "w+-");
}

TEST_F(Objects, MayChangeTheSceneWhileItChanges)
{
    Object& root = Object::create("root");
    root.setActive(false);
    Diary& first = make("first", &root);
    Diary& second = make("second", &root);
    Diary& third = make("third", &root);

    // Moving siblings about must not let one miss its call or hear it twice.
    first.also = [&](char call) {
        if (call == '+')
            first.object().toFront();
    };
    // What is switched off in the middle never hears that it was on.
    second.also = [&](char call) {
        if (call == 'w')
            third.object().setActive(false);
    };
    root.setActive(true);
    // On its + the first child changes its place among its siblings while root is still going
    // through them.
    EXPECT_EQ(first.calls, "w+");
    EXPECT_EQ(second.calls, "w+");
    EXPECT_EQ(third.calls, "");

    // Destroyed by its own farewell, while another child leaves the branch in time.
    first.also = [&](char) { root.destroy(); };
    second.also = [&](char) { third.object().setParent(nullptr); };
    // The third child is still switched off and hears nothing itself. It is the second one's
    // farewell that takes it out of root.
    const Handle<Object> saved = &third.object();
    second.object().toBack();
    root.destroy();
    step();
    EXPECT_TRUE(saved);
    EXPECT_EQ(World::get().root().childCount(), 1);
}

TEST_F(Objects, UpdateInOrderAndFromTheNextTickOn)
{
    std::string order;
    const auto follow = [&](Diary& diary, char name) {
        diary.also = [&order, name](char call) {
            if (call == 'u')
                order += name;
        };
    };
    // They are made in the reverse of the order in which they must run: the number given to add()
    // decides, with the lower one first.
    Diary& last = Object::create("last").add<Diary>(1);
    Diary& middle = make("middle");
    Diary& first = Object::create("first").add<Diary>(-1);
    follow(last, 'l');
    follow(first, 'f');

    Diary* born = nullptr;
    middle.also = [&](char call) {
        if (call != 'u')
            return;
        order += 'm';
        if (!born) {
            born = &make("born");
            follow(*born, 'b');
            // This happens in the first tick before the turn of the last one, which therefore
            // never adds its l.
            last.object().destroy();
        }
    };
    run(2);
    // The first tick gives f and m. The newborn wakes in it but starts and updates in the second,
    // which gives f, m and b.
    EXPECT_EQ(order, "fmfmb");
    EXPECT_EQ(born->calls, "w+su");
}

TEST_F(Objects, AreFoundByPath)
{
    Object& root = Object::create("root");
    Object::create("item", &root);
    Object& hidden = Object::create("item", &root);
    Object& inner = Object::create("Shop_item (5)", &hidden);
    hidden.setActive(false);

    // The index counts from 0, so this is the second item. A slash at the end does no harm, and
    // switched off objects are found too.
    EXPECT_EQ(World::get().find("root/item[1]/Shop_item (5)/"), &inner);
    // The path has no index, so with two items of one name it doesn't lead back to this one.
    EXPECT_EQ(inner.path(), "root/item/Shop_item (5)");
    EXPECT_EQ(root.find("item[2]"), nullptr);
    EXPECT_EQ(root.find("item/none"), nullptr);
    try {
        root.get("item/none");
        FAIL();
    } catch (const std::runtime_error& e) {
        EXPECT_EQ(std::string(e.what()), "root/item/none does not exist");
    }
}

TEST_F(Objects, KeepTheirPlaceInTheWorldUnderAnotherParent)
{
    Object& turned = Object::create("turned");
    turned.setPosition({1, 0, 0});
    turned.setAngles({0, 90, 0});
    turned.setScale(2);
    Object& child = Object::create("child", &turned);
    child.setPosition({0, 0, 1});
    child.setScale({-1, 1, 1});

    child.setParent(nullptr);
    // The turn by 90 degrees lays the child's z along x, and the scale doubles it: 1 + 2 * 1 = 3.
    EXPECT_NEAR(child.position().x, 3, 1e-5);
    EXPECT_NEAR(child.angles().y, 90, 1e-3);
    EXPECT_NEAR(child.scale().x, -2, 1e-5);
    EXPECT_NEAR(child.scale().z, 2, 1e-5);

    // Closed panels are scaled to nothing; that must not spoil what is put there.
    Object& closed = Object::create("closed");
    closed.setScale(0);
    child.setParent(&closed);
    child.setWorldPosition({5, 5, 5});
    // Nothing can be converted into the space of a parent with scale 0, so the child keeps the
    // numbers it had.
    EXPECT_NEAR(child.position().x, 3, 1e-5);
    EXPECT_NEAR(child.scale().z, 2, 1e-5);
    // The child is below closed, so this would close a circle.
    EXPECT_THROW(closed.setParent(&child), std::logic_error);
}

TEST_F(Objects, KeepTheirDistanceToTheAnchor)
{
    Object& panel = Object::create("panel");
    panel.setSize({1080, 1920});
    Object& bottom = Object::create("bottom", &panel);
    bottom.setAnchors({.min = {0.5f, 0}, .max = {0.5f, 0}, .size = {200, 100}}, {0, 80});
    Object& all = Object::create("all", &panel);
    all.setAnchors({.min = {0, 0}, .max = {1, 1}}, {0, 0});
    // The panel's origin is its middle, so its lower edge is at -960, and 80 above that is -880.
    // With a height of 2340 the edge is at -1170, which gives -1090.
    EXPECT_EQ(bottom.position().y, -880);

    panel.setSize({1080, 2340});
    EXPECT_EQ(bottom.position().y, -1090);
    EXPECT_EQ(bottom.anchoredPosition().y, 80);
    EXPECT_EQ(all.size().y, 2340);

    Object& small = Object::create("small");
    small.setSize({100, 100});
    bottom.setParent(&small);
    EXPECT_EQ(bottom.worldPosition().y, -1090);
    all.setParent(&small);
    // Its anchors span the whole parent, so its size follows the new one, while bottom above kept
    // its place in the world.
    EXPECT_EQ(all.size().y, 100);
}
