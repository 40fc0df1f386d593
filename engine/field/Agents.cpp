#include "engine/field/Agents.h"

#include "engine/field/Agent.h"
#include "engine/field/Ground.h"

namespace engine {

// Bodies are soft: they may come this near to each other, in parts of their radii together. Otherwise nobody
// would get through the ranks of a formation.
constexpr float nearest = 0.45f;
// Those who have no place of their own give way, and so need not be squeezed past.
constexpr float nearestGivingWay = 0.7f;

Agents& Agents::get()
{
    // Never torn down: objects may be reached until the process ends.
    static Agents& agents = *new Agents;
    return agents;
}

void Agents::step(float delta)
{
    Ground& ground = Ground::get();
    ground.refresh();
    thickest = 0;
    for (Agent* agent : agents) {
        thickest = std::max(thickest, agent->radius);
        agent->findPlace();
        if (agent->groundRevision != ground.revision())
            agent->findGoal();
    }
    std::stable_sort(agents.begin(), agents.end(),
                     [](const Agent* a, const Agent* b) { return a->place.y < b->place.y; });
    for (Agent* agent : agents)
        if (agent->speed * delta > 0)
            move(*agent, delta);
}

void Agents::move(Agent& agent, float delta)
{
    agent.stands = agent.place == agent.goal || isBlocked(agent);
    if (agent.stands)
        agent.pace = 0;
    else
        walk(agent, delta);
}

void Agents::walk(Agent& agent, float delta)
{
    const vec2 point = agent.nextPoint();
    const vec2 way = point - agent.place;
    const float distance = glm::length(way);
    const vec2 direction = distance > 0 ? way / distance : vec2(0, 1);
    agent.turn(direction, delta);

    agent.pace = std::min(agent.pace + agent.acceleration * delta, agent.speed);
    if (point == agent.goal)
        agent.pace = std::min(agent.pace, std::sqrt(2 * agent.acceleration * distance));
    const float step = agent.pace * delta;
    if (distance <= step) {
        agent.put(point);
        agent.stands = point == agent.goal;
        return;
    }

    // Whatever the others want, it gets on a little.
    constexpr float politeness = 24;
    const float most = 0.9f * step;
    const vec2 room = makeRoom(agent, direction) * (politeness * delta);
    const float length = glm::length(room);
    agent.aside = glm::mix(agent.aside, length > most ? room * (most / length) : room, 0.25f);
    const vec2 to = press(agent, agent.place + direction * step + agent.aside);
    // An obstacle that rose around it is left on foot, too.
    const Ground& ground = Ground::get();
    agent.put(ground.isFree(agent.place) ? ground.slideOut(to) : to);
}

bool Agents::isBlocked(Agent& agent) const
{
    constexpr int patience = 20;
    const float left = glm::distance(agent.place, agent.goal);
    ++agent.ticksWithoutProgress;
    if (left < agent.nearest - 0.02f) {
        agent.nearest = left;
        agent.ticksWithoutProgress = 0;
    }
    if (left > 2)
        return false;

    const bool isStuck = agent.ticksWithoutProgress > patience;
    if (const Agent* owner = whoOwnsGoal(agent)) {
        const float touch = agent.radius + owner->radius + 0.01f;
        return agent.stands || isStuck || glm::distance(agent.place, owner->place) < touch;
    }
    // Two who want the same place keep each other away from it, unless one rests now and then.
    if (agent.ticksWithoutProgress > 3 * patience)
        agent.ticksWithoutProgress = 0;
    return isStuck && left < 1;
}

template <class Visit> void Agents::eachNear(const Agent& agent, float z, Visit visit) const
{
    // Those that have moved in this tick are a little out of order.
    const float reach = agent.radius + thickest + 0.1f;
    auto place = std::lower_bound(agents.begin(), agents.end(), z - reach,
                                  [](const Agent* other, float low) { return other->place.y < low; });
    for (; place != agents.end() && (*place)->place.y <= z + reach; ++place)
        if (*place != &agent)
            visit(**place);
}

const Agent* Agents::whoOwnsGoal(const Agent& agent) const
{
    const Agent* owner = nullptr;
    float nearest = glm::distance(agent.place, agent.goal);
    eachNear(agent, agent.goal.y, [&](const Agent& other) {
        const float distance = glm::distance(other.place, agent.goal);
        if (other.stands && distance < nearest && distance < (other.radius + agent.radius) / 2) {
            owner = &other;
            nearest = distance;
        }
    });
    return owner;
}

vec2 Agents::makeRoom(const Agent& agent, vec2 direction) const
{
    const vec2 side(-direction.y, direction.x);
    vec2 room(0);
    eachNear(agent, agent.place.y, [&](const Agent& other) {
        const vec2 offset = agent.place - other.place;
        const float reach = agent.radius + other.radius;
        const float square = glm::dot(offset, offset);
        if (square >= reach * reach)
            return;
        const float distance = std::sqrt(square);
        const vec2 away = distance > 0 ? offset / distance : side;
        // Whoever is in front is passed on the nearer side.
        const float ahead = std::max(-glm::dot(away, direction), 0.0f);
        const float overlap = (reach - distance) * (other.stands ? 1.0f : 0.5f);
        room += (away + side * (glm::dot(away, side) < 0 ? -ahead : ahead)) * overlap;
    });
    return room;
}

vec2 Agents::press(const Agent& agent, vec2 to) const
{
    eachNear(agent, to.y, [&](Agent& other) {
        const float soft = other.givesWay() ? nearestGivingWay : nearest;
        const float apart =
            std::min(soft * (agent.radius + other.radius), glm::distance(agent.place, other.place));
        const vec2 offset = to - other.place;
        const float distance = glm::length(offset);
        if (distance >= apart || distance == 0)
            return;
        vec2 push = offset * (apart / distance - 1);
        if (other.givesWay()) {
            push *= 0.5f;
            other.giveWay(-push);
        }
        to += push;
    });
    return to;
}

} // namespace engine
