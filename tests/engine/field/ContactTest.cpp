/*
 * Places balls and boxes on a field and checks which contacts begin in a tick. Listeners append
 * "receiver<other" to one text, which tick() clears before a step and returns after it, so each
 * expectation covers a single step and the order of its events. The tests cover repeated touches,
 * fast movement between two ticks, and the shapes themselves, turned and scaled.
 */
#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/field/Contact.h"

namespace {

struct Battle : testing::Test
{
    Object& root = Object::create("battle");
    std::string met;

    ~Battle() override
    {
        root.destroy();
        step();
    }

    // A radius with a size of zero makes a ball, a size with a radius of zero makes a box.
    Contact& add(const std::string& name, vec3 place, float radius, vec3 size, const std::string& tag)
    {
        Object& object = Object::create(name, &root);
        object.tag = tag;
        object.setPosition(place);
        Contact& contact = object.add<Contact>();
        contact.radius = radius;
        contact.size = size;
        return contact;
    }
    Contact& ball(const std::string& name, vec3 place, const std::string& tag = "")
    {
        // Two such balls touch when their centres are less than 0.24 apart.
        return add(name, place, 0.12f, vec3(0), tag);
    }
    void listen(Contact& contact)
    {
        contact.onEnter = [&](Contact& other) {
            met += contact.object().name() + "<" + other.object().name() + " ";
        };
    }
    // What began to touch in one tick.
    std::string tick()
    {
        met.clear();
        step();
        return met;
    }
};

} // namespace

TEST_F(Battle, ContactsBeginOnce)
{
    Contact& unit = ball("unit", {0, 0, 0});
    Contact& arrow = ball("arrow", {0, 0, 0.2f}, "bow");
    Contact& friendly = ball("friend", {0.1f, 0, 0});
    listen(unit);
    listen(friendly);
    // The arrow is 0.2 from the unit and about 0.22 from the friend, so it meets both. The unit
    // and the friend are just 0.1 apart, but with equal tags they don't report each other.
    EXPECT_EQ(tick(), "unit<arrow friend<arrow ");
    // A touch that lasts is not told again; it has to end before it can begin anew.
    EXPECT_EQ(tick(), "");

    arrow.object().setPosition({0, 0, 1});
    EXPECT_EQ(tick(), "");
    arrow.object().setPosition({0, 0, 0.2f});
    friendly.setEnabled(false);
    EXPECT_EQ(tick(), "unit<arrow ");

    // Switched on inside the other one.
    friendly.setEnabled(true);
    EXPECT_EQ(tick(), "friend<arrow ");
    arrow.object().setActive(false);
    EXPECT_EQ(tick(), "");
    arrow.object().setActive(true);
    EXPECT_EQ(tick(), "unit<arrow friend<arrow ");
    arrow.object().setActive(false);
    arrow.object().setActive(true);
    // Off and on between two ticks ends the touch too, although no step ever saw the arrow
    // switched off.
    EXPECT_EQ(tick(), "unit<arrow friend<arrow ");
    root.setScale(0);
    EXPECT_EQ(tick(), "");
}

TEST_F(Battle, FastThingsHitTheFirstInTheirWay)
{
    Contact& bolt = ball("bolt", {0, 0, 0}, "jian");
    Contact& far = ball("far", {0, 0, 0.7f});
    Contact& near = ball("near", {0.2f, 0, 0.4f});
    Contact& wall = add("wall", {0, 0, 1.3f}, 0, {2, 1, 0.01f}, "");
    wall.object().setAngles({0, 30, 0});
    for (Contact* receiver : {&far, &near, &wall})
        listen(*receiver);
    EXPECT_EQ(tick(), "");

    // Fifty units a second are 0.83 in a tick, far more than the size of the ball. The way between
    // both places is searched, and what lies first on it is told first: near at 0.4, then far at
    // 0.7, although far was created earlier.
    bolt.object().setPosition({0, 0, 50 / 60.0f});
    EXPECT_EQ(tick(), "near<bolt far<bolt ");
    bolt.object().setPosition({0, 0, 100 / 60.0f});
    // The second stretch runs from 0.83 to 1.67 and crosses a wall that is just 0.01 thick.
    EXPECT_EQ(tick(), "wall<bolt ");

    // The first one takes it away, so that nobody else meets it.
    bolt.object().setActive(false);
    // Moved while it is inactive, so the way back to the start meets nobody.
    bolt.object().setPosition({0, 0, 0});
    bolt.object().setActive(true);
    EXPECT_EQ(tick(), "");
    near.onEnter = [&](Contact& other) {
        met += "gone ";
        other.object().setActive(false);
    };
    bolt.object().setPosition({0, 0, 50 / 60.0f});
    // The far one lies on the same stretch, but the bolt is inactive by the time its turn comes.
    EXPECT_EQ(tick(), "gone ");

    // Put somewhere else, it touches nothing on its way.
    bolt.object().setActive(true);
    bolt.object().setPosition({0, 0, -10});
    tick();
    // Twenty units in one tick, against 0.83 for a shot, count as being put there.
    bolt.object().setPosition({0, 0, 10});
    EXPECT_EQ(tick(), "");
}

TEST_F(Battle, ShapesTouchWhereTheyAre)
{
    struct Case
    {
        vec3 place;
        float yaw;
        float radius;
        vec3 size;
        bool touches;
    };
    // Around a box 4 wide, 1 high and 1 deep that is turned by 45 degrees: it reaches from (-1.4, 1.4) to
    // (1.4, -1.4).
    const Case cases[]{
        {{1.3f, 0, -1.3f}, 0, 0.1f, vec3(0), true},      {{1.3f, 0, 1.3f}, 0, 0.1f, vec3(0), false},
        {{0.5f, 0, 0.5f}, 0, 0.1f, vec3(0), false},      {{0.5f, 0, 0.5f}, 0, 0.25f, vec3(0), true},
        {{0, 0.7f, 0}, 0, 0.1f, vec3(0), false},         {{0, 0.7f, 0}, 0, 0, vec3(0.5f), true},
        {{0.75f, 0, 0.75f}, 0, 0, vec3(1), true},        {{0.75f, 0, 0.75f}, 45, 0, vec3(1), false},
        {{1.3f, 0, 1.3f}, 45, 0, {0.2f, 1, 2.8f}, true},
    };
    // The scale below doubles these sizes to the 4 by 1 by 1 that the cases are reckoned for.
    Contact& box = add("box", {0, 0, 0}, 0, {2, 0.5f, 0.5f}, "box");
    box.object().setScale(2);
    box.object().setAngles({0, 45, 0});
    for (const Case& one : cases) {
        Contact& other = add("other", one.place, one.radius, one.size, "");
        other.object().setAngles({0, one.yaw, 0});
        listen(other);
        EXPECT_EQ(tick(), one.touches ? "other<box " : "")
            << one.place.x << " " << one.place.y << " " << one.yaw;
        other.object().destroy();
    }
}
