#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// Walks its object over the ground to a destination, around obstacles and past other agents. While it is
// switched on it turns its object only when it walks, and keeps it on the ground wherever it is put.
class Agent : public Component
{
public:
    ~Agent() override;

    // Where to go; its own position stops it. Cheap enough for every tick.
    void setDestination(vec3 place);
    // The place that it can really reach: the nearest free one when an obstacle covers what was asked for.
    vec3 destination() const { return {goal.x, 0, goal.y}; }
    // Whether it stands there, or beside it because somebody else does.
    bool arrived() const { return stands; }

    // In metres and seconds; may change at any time.
    float speed = 3;
    float acceleration = 20;
    float radius = 0.25f;

    void read(const pugi::xml_node& node) override;
    void setEnabled(bool on) override;
    void activated() override { refresh(); }
    void deactivated() override { refresh(); }

private:
    friend class Agents;

    void refresh();
    // Takes over where the game has put the object.
    void findPlace();
    void findGoal();
    void setOut();
    void put(vec2 to);
    void turn(vec2 direction, float delta);
    bool givesWay() const { return stands && (isStopped || place != goal); }
    void giveWay(vec2 way);
    // Where to go straight from here.
    vec2 nextPoint();

    bool isOn = false;
    vec2 place{0};
    // The object's own position when it was last looked at.
    vec3 seen{0};

    vec2 asked{0};
    vec2 goal{0};
    int groundRevision = 0;
    bool stands = true;
    // Was told to stop where it was, and so has no place of its own.
    bool isStopped = true;

    float pace = 0;
    vec2 aside{0};
    // Where its way turns, with its end; empty while it sees its goal.
    std::vector<vec2> route;
    int ticksToNextRoute = 0;
    // How near it has come to its goal, and how long ago.
    float nearest = 0;
    int ticksWithoutProgress = 0;
};

} // namespace engine
