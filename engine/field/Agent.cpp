/*
 * Keeps one walker's place on the ground, its goal and the route between them, while Agents::step
 * drives it. setDestination and findGoal turn a wish into a free place, nextPoint says where to
 * walk straight now, and put moves the object. Flat points hold the world's z as their y.
 */
#include "engine/field/Agent.h"

#include "engine/assets/Attributes.h"
#include "engine/field/Agents.h"
#include "engine/field/Ground.h"
#include "engine/scene/Object.h"

namespace engine {

Agent::~Agent()
{
    if (isOn)
        std::erase(Agents::get().agents, this);
}

void Agent::read(const pugi::xml_node& node)
{
    speed = attribute::number(node, "speed", speed);
    radius = attribute::number(node, "radius", radius);
}

void Agent::setEnabled(bool on)
{
    Component::setEnabled(on);
    refresh();
}

void Agent::refresh()
{
    if (isOn == (isEnabled() && object().isActive()))
        return;
    isOn = !isOn;
    if (!isOn) {
        std::erase(Agents::get().agents, this);
        return;
    }
    Agents::get().agents.push_back(this);
    findPlace();
    asked = goal = place;
    isStopped = true;
    setOut();
}

void Agent::findPlace()
{
    // put reads seen back from the object, so a difference means that something else has moved it,
    // and the agent takes over from there.
    const vec3 now = object().worldPosition();
    if (now == seen)
        return;
    const vec2 point(now.x, now.z);
    put(Ground::get().nearestFree(point, point));
    setOut();
}

void Agent::setOut()
{
    stands = place == goal;
    nearest = glm::distance(place, goal);
    ticksWithoutProgress = 0;
}

void Agent::put(vec2 to)
{
    object().setWorldPosition({to.x, 0, to.y});
    seen = object().worldPosition();
    place = to;
}

void Agent::turn(vec2 direction, float delta)
{
    constexpr float quickness = 12;
    // Yaw is measured from +z, and a quaternion takes half of it: direction (1, 0) is 90 degrees,
    // so half is 45. At 60 ticks a second, each tick covers a fifth of what is left.
    const float half = std::atan2(direction.x, direction.y) / 2;
    const quat ahead(std::cos(half), 0, std::sin(half), 0);
    object().setRotation(glm::slerp(object().rotation(), ahead, std::min(quickness * delta, 1.0f)));
}

void Agent::giveWay(vec2 way)
{
    put(Ground::get().slideOut(place + way));
    // A stopped agent takes its goal along and so stays where it was pushed; others keep theirs
    // and can walk back.
    if (isStopped)
        asked = goal = place;
}

void Agent::setDestination(vec3 to)
{
    findPlace();
    const vec2 point = to == seen ? place : vec2(to.x, to.z);
    if (point == asked)
        return;
    isStopped = point == place;
    asked = point;
    findGoal();
}

void Agent::findGoal()
{
    const Ground& ground = Ground::get();
    groundRevision = ground.revision();
    const vec2 before = goal;
    goal = ground.nearestFree(asked, place);
    if (goal == before)
        return;
    setOut();
    // Whoever follows somebody keeps to its way.
    if (glm::distance(goal, before) > 1)
        route.clear();
}

vec2 Agent::nextPoint()
{
    Ground& ground = Ground::get();
    if (!ground.isFree(place))
        return ground.nearestFree(place, place);
    if (ground.isOpen(place, goal)) {
        route.clear();
        return goal;
    }
    if (route.empty() || --ticksToNextRoute <= 0) {
        route = ground.route(place, goal);
        ticksToNextRoute = 45;
        goal = route.back();
    }
    // Small moves of the goal keep the route, so its end has to follow.
    route.back() = goal;
    // The last point is never dropped here, which keeps front() valid.
    if (route.size() > 1 && (glm::distance(place, route[0]) < 0.3f || ground.isOpen(place, route[1])))
        route.erase(route.begin());
    return route.front();
}

} // namespace engine
