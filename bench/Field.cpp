/*
 * Measures walking and touching on the field without starting the game. Both benches put their
 * objects below one field object, compare the engine's own step with a simple loop over the same
 * objects, and then clear the field away. They step only the part in question, not the whole
 * engine.
 */
#include "bench/Bench.h"
#include "bench/Rows.h"
#include "engine/field/Agent.h"
#include "engine/field/Agents.h"
#include "engine/field/Contact.h"
#include "engine/field/Obstacle.h"
#include "game/Common.h"

static constexpr int fighters = 120;

// Back and forth through the gap of a fence, as often as it takes.
static void benchAgents()
{
    Object& field = Object::create("field");
    // Three pieces stand on each side, and the gap between the inner ones is 2.8 wide from centre
    // to centre.
    for (const float x : {-3.0f, -2.2f, -1.4f, 1.4f, 2.2f, 3.0f}) {
        Object& fence = Object::create("fence", &field);
        fence.setPosition({x, 0, 27});
        fence.add<Obstacle>();
    }
    std::vector<Agent*> agents;
    std::vector<vec3> home;
    for (int i = 0; i < fighters; ++i) {
        Object& object = Object::create("fighter", &field);
        // They stand in rows of seven, 0.5 apart, each row 0.4 behind the last: number 9 gets x =
        // 2 * 0.5 - 1.5 = -0.5 and z = 20 - 0.4 = 19.6.
        home.push_back({float(i % 7) * 0.5f - 1.5f, 0, 20 - 0.4f * float(i / 7)});
        object.setPosition(home.back());
        agents.push_back(&object.add<Agent>());
    }

    bool isAway = false;
    const auto march = [&] {
        // They turn round only when the last one has arrived. The way is 20 long and the homes lie
        // between z = 13.2 and 20, so everybody has to pass the fence at 27.
        if (std::all_of(agents.begin(), agents.end(), [](const Agent* agent) { return agent->arrived(); }))
            isAway = !isAway;
        for (size_t i = 0; i < agents.size(); ++i)
            agents[i]->setDestination(home[i] + vec3(0, 0, isAway ? 20 : 0));
        Agents::get().step(float(Clock::tick));
    };
    const auto move = [&] {
        for (const Agent* agent : agents) {
            Object& object = agent->object();
            object.setWorldPosition(object.worldPosition() + vec3(0, 0, 0.05f));
            object.setAngles({0, 10, 0});
        }
    };
    compare("120 fighters march; bare: objects that move", 0.15, march, move);
    field.destroy();
    // No engine step runs here that would remove what was destroyed, and the next bench should
    // find an empty world.
    World::get().removeDestroyed();
}

static void benchContacts()
{
    constexpr int arrowCount = 60;
    Object& field = Object::create("field");
    std::vector<Object*> arrows;
    std::vector<vec3> bodies;
    const auto place = [] {
        return vec3(Random::game().range(-3.0f, 3.0f), 0.3f, Random::game().range(30.0f, 40.0f));
    };
    for (int i = 0; i < fighters + arrowCount; ++i) {
        Object& object = Object::create("contact", &field);
        object.setPosition(place());
        Contact& contact = object.add<Contact>();
        contact.radius = 0.12f;
        // The first 120 are bodies that stay where they are, so their positions can be noted once.
        // The other 60 are the arrows.
        if (i < fighters) {
            contact.onEnter = [](Contact&) {};
            bodies.push_back(object.position());
        } else {
            object.tag = "bow";
            arrows.push_back(&object);
        }
    }

    const auto fly = [&] {
        for (Object* arrow : arrows) {
            vec3 next = arrow->position() + vec3(0, 0, 0.18f);
            // An arrow that passes 40 starts again 10 further back, so it stays among the bodies:
            // 39.9 becomes 40.08 and then 30.08.
            next.z -= next.z > 40 ? 10.0f : 0.0f;
            arrow->setPosition(next);
        }
    };
    int hits = 0;
    // That makes 60 * 120 = 7200 distances. Two contacts of radius 0.12 touch below 0.24. Both
    // sides of the comparison move the arrows, so that part cancels out.
    const auto eachWithEach = [&] {
        fly();
        for (const Object* arrow : arrows)
            for (const vec3& body : bodies)
                hits += glm::distance(arrow->position(), body) < 0.24f;
    };
    const auto touch = [&] {
        fly();
        Contacts::get().step();
    };
    compare("60 arrows among them; bare: all distances", 0.05, touch, eachWithEach);
    field.destroy();
    World::get().removeDestroyed();
}

void benchField()
{
    benchAgents();
    benchContacts();
}
