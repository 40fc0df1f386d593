/*
 * Lets agents walk a field with obstacles and checks where they come to rest. The fixture hangs
 * all of them below one root and keeps pointers to the agents; orders are given with
 * setDestination and carried out while the engine steps. One test marches an army twice and
 * compares the traces; the others look at shared destinations, at obstacles that come and go, and
 * at positions the game sets itself.
 */
#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/field/Agent.h"
#include "engine/field/Obstacle.h"

namespace {

struct Field : testing::Test
{
    Object& root = Object::create("field");
    std::vector<Agent*> agents;

    ~Field() override { clear(); }

    void clear()
    {
        // The pointers go first, since the agents they lead to are about to be destroyed.
        agents.clear();
        for (size_t i = 0; i < root.childCount(); ++i)
            root.child(i).destroy();
        // The step carries the destruction out, so that the next march finds an empty field.
        step();
    }
    Obstacle& obstacle(float x, float z)
    {
        Object& object = Object::create("obstacle", &root);
        object.setPosition({x, 0, z});
        return object.add<Obstacle>();
    }
    Agent& agent(float x, float z, float radius = 0.25f)
    {
        Object& object = Object::create("agent", &root);
        object.setPosition({x, 0, z});
        Agent& agent = object.add<Agent>();
        agent.radius = radius;
        agents.push_back(&agent);
        return agent;
    }
    static vec3 place(const Agent& agent) { return agent.object().worldPosition(); }
    static void run(float seconds)
    {
        for (int i = 0; i < int(seconds * 60); ++i)
            step();
    }
};

// A place in rows of seven.
vec3 rank(int i, float z)
{
    // The middle is filled first, then outwards in turns. With z at 80, number 8 stands in column
    // 1 of the second row: -0.5, 79.6.
    constexpr float columns[]{0, -0.5f, 0.5f, -1, 1, -1.5f, 1.5f};
    return {columns[i % 7], 0, z - 0.4f * float(i / 7)};
}

} // namespace

TEST_F(Field, AnArmyMarchesThroughTheFencesIntoFormation)
{
    // Everybody's places every half second, as one text.
    const auto march = [&] {
        std::vector<Obstacle*> obstacles;
        // The middle of each fence stays open: from -1.4 to 1.4 is 2.8, and with 0.84 kept from
        // either side the centres of the agents have 1.12 to pass through.
        for (const float x : {-3.0f, -2.2f, -1.4f, 1.4f, 2.2f, 3.0f}) {
            obstacles.push_back(&obstacle(x, 27.1f));
            obstacles.push_back(&obstacle(x - 0.2f, 62.1f));
        }
        for (const float x : {-2.2f, 2.2f}) {
            obstacles.push_back(&obstacle(x, 26));
            obstacles.push_back(&obstacle(x, 63));
        }
        obstacles.push_back(&obstacle(0, 17));

        // A new generator for each march gives both the same start; without that the traces could
        // not be equal.
        Random random;
        for (int i = 0; i < 120; ++i)
            agent(random.range(-1.5f, 1.5f), random.range(4.0f, 12.0f), i % 2 ? 0.12f : 0.25f);
        // Both begin at zero, so the first tick can't count as a turning: its product with a zero
        // way is zero.
        std::vector<vec3> way(120), before(120);
        int turnings = 0, ticks = 0;
        std::string trace;
        const auto isThere = [](const Agent* agent) { return agent->arrived(); };
        // Arrival is asked from the second round on, because the first orders are given inside the
        // loop. The limit of 3600 ticks ends a march that gets stuck.
        for (; ticks < 60 * 60 && !(ticks > 0 && std::all_of(agents.begin(), agents.end(), isThere));
             ++ticks) {
            // The same order is given anew in each tick, which must neither delay an agent nor
            // undo its arrival.
            for (int i = 0; i < 120; ++i)
                agents[size_t(i)]->setDestination(rank(i, 80));
            step();
            for (size_t i = 0; i < 120; ++i) {
                const vec3 now = place(*agents[i]);
                // A product below zero means a turn of more than 90 degrees since the last tick.
                // The 300 allowed below are 2.5 for each agent, which leaves no room for trembling
                // in the crowd.
                turnings += glm::dot(now - before[i], way[i]) < 0;
                way[i] = now - before[i];
                before[i] = now;
                if (ticks % 30 == 0)
                    trace += std::to_string(now.x) + " " + std::to_string(now.z) + "\n";
                // The bound is the same for agents of both radii, 0.12 and 0.25.
                for (const Obstacle* obstacle : obstacles)
                    EXPECT_GT(glm::distance(now, obstacle->object().worldPosition()), 0.84f);
            }
        }
        EXPECT_LT(ticks, 40 * 60);
        EXPECT_LT(turnings, 300);

        run(1);
        for (int i = 0; i < 120; ++i) {
            // Compared exactly: an agent that arrives stands on its place and not merely near it.
            EXPECT_EQ(place(*agents[size_t(i)]), rank(i, 80));
            EXPECT_EQ(agents[size_t(i)]->destination(), rank(i, 80));
        }
        // The second march needs the field as empty as the first one found it.
        clear();
        return trace;
    };
    // Equal texts mean that the same start gives the same march, figure by figure.
    EXPECT_EQ(march(), march());
}

TEST_F(Field, ATakenPlaceIsLeftToItsOwner)
{
    for (int i = 0; i < 12; ++i)
        agent(float(i % 4) - 1.5f, float(i / 4));
    for (Agent* agent : agents)
        agent->setDestination({0, 0, 8});
    run(8);
    std::vector<vec3> places;
    int owners = 0;
    for (const Agent* agent : agents) {
        EXPECT_TRUE(agent->arrived());
        EXPECT_LT(glm::distance(place(*agent), vec3(0, 0, 8)), 2);
        // The owner is whoever stands exactly on the destination. The others must settle around
        // it, less than 2 away, and count as arrived all the same.
        owners += place(*agent) == vec3(0, 0, 8);
        places.push_back(place(*agent));
    }
    EXPECT_EQ(owners, 1);
    run(3);
    // Those who found no room must not go on pushing: three seconds later everybody is still on
    // the same spot.
    for (size_t i = 0; i < agents.size(); ++i)
        EXPECT_EQ(place(*agents[i]), places[i]);

    // When the owner leaves, somebody else takes it.
    for (Agent* agent : agents)
        if (place(*agent) == vec3(0, 0, 8))
            agent->setDestination({0, 0, 20});
    run(8);
    owners = 0;
    for (const Agent* agent : agents)
        owners += place(*agent) == vec3(0, 0, 8);
    EXPECT_EQ(owners, 1);
}

TEST_F(Field, ObstaclesRiseAndFall)
{
    Agent& walker = agent(0.5f, 0);
    Agent& stander = agent(0.5f, 10.6f);
    Obstacle& tower = obstacle(0.5f, 10);
    tower.setEnabled(false);
    step();
    // The stander is 0.6 from the centre, nearer than a standing tower would allow; switched off,
    // the tower does not move it.
    EXPECT_EQ(place(stander), vec3(0.5f, 0, 10.6f));

    // It rises around one who stands there, and covers the other's destination.
    tower.setEnabled(true);
    walker.setDestination({0.5f, 0, 10});
    run(5);
    EXPECT_TRUE(stander.arrived());
    // The edge for this radius is 0.85 from the centre at 10: the stander is pushed out to 10.85,
    // and the walker, coming from the other side, ends at 9.15.
    EXPECT_NEAR(place(stander).z, 10.85f, 0.01f);
    EXPECT_TRUE(walker.arrived());
    EXPECT_NEAR(walker.destination().z, 9.15f, 0.01f);
    EXPECT_EQ(place(walker), walker.destination());

    tower.object().setActive(false);
    run(1);
    // The destination was moved aside for the tower, but the order was not forgotten: with the
    // tower gone, the walker goes on to 10 without a new one.
    EXPECT_EQ(place(walker), vec3(0.5f, 0, 10));

    // Where no way leads, it goes as far as it can.
    for (float x = -3; x < 3.5f; x += 0.8f)
        obstacle(x, 20);
    // The row reaches from -3 to 3.4 in steps of 0.8, too narrow to slip through, so the walker
    // arrives about one unit before it.
    walker.setDestination({0.5f, 0, 30});
    run(8);
    EXPECT_TRUE(walker.arrived());
    EXPECT_NEAR(place(walker).z, 19, 0.3f);
}

TEST_F(Field, TheGamePlacesAndTurnsWhoStands)
{
    Agent& unit = agent(1, 10);
    unit.setDestination({1, 0, 11});
    run(1);
    EXPECT_EQ(place(unit), vec3(1, 0, 11));
    EXPECT_NEAR(unit.object().angles().y, 0, 0.1f);

    // An agent turns itself while it walks, but keeps the angle that the game gives it while it
    // stands.
    unit.object().setAngles({0, 120, 0});
    run(1);
    EXPECT_NEAR(unit.object().angles().y, 120, 0.1f);

    // Thrown out of the field, it lands at its end; its own position stops it there.
    unit.object().setPosition({9, 3, 11});
    unit.setDestination(place(unit));
    // True before the next step, because the order is the place where the unit already is.
    EXPECT_TRUE(unit.arrived());
    run(1);
    EXPECT_EQ(place(unit), vec3(3, 0, 11));

    // Without an order it goes back to its place.
    unit.setDestination({2, 0, 11});
    run(1);
    // Moved without an order, it is drawn back to its last destination; the case above stayed
    // because it got a new one.
    unit.object().setPosition({2, 0, 10.5f});
    run(1);
    EXPECT_EQ(place(unit), vec3(2, 0, 11));

    unit.setEnabled(false);
    unit.object().setPosition({0, 1, 60});
    run(0.1f);
    // Switched off, it is neither set on the ground nor led back to its destination.
    EXPECT_EQ(place(unit), vec3(0, 1, 60));
    unit.setEnabled(true);
    run(0.1f);
    // Switching on drops the old destination 2 0 11: the unit stays at 60 and just comes down to
    // the ground.
    EXPECT_EQ(place(unit), vec3(0, 0, 60));
}
