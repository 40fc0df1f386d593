/*
 * Keeps the walkable ground as discs, obstacles widened by the body's radius, and answers
 * questions about places and ways on it. refresh() rebuilds the discs and, only if they differ,
 * raises the revision and finds the corners anew, so answers know the obstacles as of the last
 * refresh(). route() is an A* search over those corners, whose lists of visible neighbours
 * openCorners() fills on demand.
 */
#include "engine/field/Ground.h"

#include <limits>
#include <queue>

#include "engine/field/Obstacle.h"
#include "engine/scene/Object.h"

namespace engine {

namespace {

// A place on the edge of an obstacle counts as free in spite of rounding.
constexpr float tolerance = 0.001f;

float square(vec2 v)
{
    return glm::dot(v, v);
}

vec2 clamp(vec2 place, const Box2& area)
{
    return glm::clamp(place, area.min, area.max);
}

} // namespace

Ground& Ground::get()
{
    // Never torn down: objects may be reached until the process ends.
    static Ground& ground = *new Ground;
    return ground;
}

void Ground::refresh()
{
    std::vector<Disc> now;
    for (const Obstacle* obstacle : obstacles)
        if (obstacle->isEnabled() && obstacle->object().isActive()) {
            // Height is dropped. Adding the body's radius here lets everything else treat a walker
            // as a point: 0.6 and 0.25 make a disc of 0.85.
            const vec3 place = obstacle->object().worldPosition();
            now.push_back({{place.x, place.z}, obstacle->radius + bodyRadius});
        }
    // Exact and in order: obstacles that stand still keep the corners and their costly lists.
    if (now == discs)
        return;
    discs = std::move(now);
    ++revisions;
    // Reads the new discs, so it has to come after they are stored.
    findCorners();
}

bool Ground::isFree(vec2 place) const
{
    for (const Disc& disc : discs) {
        // A disc of 0.85 blocks only within 0.849, so points that slideOut() and nearestFree() put
        // on its edge pass.
        const float radius = disc.radius - tolerance;
        if (square(place - disc.centre) < radius * radius)
            return false;
    }
    return true;
}

bool Ground::isOpen(vec2 from, vec2 to) const
{
    // Measures from each centre to the nearest point of the way. From (0, 0) to (4, 0), a disc at
    // (1, 0.5) gives along = 4 / 16 = 0.25, the point (1, 0) and a distance of 0.5.
    const vec2 way = to - from;
    // Squared, in spite of its name. The lower bound avoids 0 / 0 when both places are the same.
    const float length = std::max(square(way), 1e-12f);
    for (const Disc& disc : discs) {
        const vec2 offset = disc.centre - from;
        const float along = std::clamp(glm::dot(offset, way) / length, 0.0f, 1.0f);
        const float radius = disc.radius - tolerance;
        if (square(offset - along * way) < radius * radius)
            return false;
    }
    return true;
}

vec2 Ground::slideOut(vec2 place) const
{
    // A single pass that doesn't test its result, which makes it cheaper than nearestFree().
    for (const Disc& disc : discs) {
        const vec2 offset = place - disc.centre;
        const float distance = glm::length(offset);
        // At the very centre there is no direction to push in, and the division would fail.
        if (distance < disc.radius && distance > 0)
            place = disc.centre + offset * (disc.radius / distance);
    }
    return clamp(place, area);
}

vec2 Ground::nearestFree(vec2 place, vec2 from) const
{
    place = clamp(place, area);
    if (isFree(place))
        return place;

    // It lies on the edge of an obstacle: straight out from the place, on the side of from, or where that
    // edge meets another one or the end of the ground.
    vec2 best = place;
    // If no candidate is accepted, the place itself is returned, moved into the area but still
    // covered.
    float leastCost = std::numeric_limits<float>::max();
    const auto offer = [&](vec2 candidate) {
        // The small share only settles near ties: two candidates 1 away from the place, 2 and 4
        // away from the start, cost 1.02 and 1.04.
        const float cost = glm::distance(candidate, place) + 0.01f * glm::distance(candidate, from);
        if (cost < leastCost && area.contains(candidate) && isFree(candidate)) {
            best = candidate;
            leastCost = cost;
        }
    };
    const auto offerTowards = [&](const Disc& disc, vec2 point) {
        if (point != disc.centre)
            offer(disc.centre + glm::normalize(point - disc.centre) * disc.radius);
    };
    for (const Disc& disc : discs) {
        offerTowards(disc, place);
        offerTowards(disc, from);
        for (const Disc& other : discs) {
            const vec2 way = other.centre - disc.centre;
            const float distance = glm::length(way);
            // Leaves out the disc itself and those with the same centre, which have no direction,
            // and those too far away to meet.
            if (distance == 0 || distance > disc.radius + other.radius)
                continue;
            // How far along the line between the centres the two crossings lie. Two radii of 5 at
            // a distance of 8 give 64 / 16 = 4, and then 3 to either side.
            const float along =
                (square(way) + disc.radius * disc.radius - other.radius * other.radius) / (2 * distance);
            const float aside = std::sqrt(std::max(disc.radius * disc.radius - along * along, 0.0f));
            const vec2 unit = way / distance;
            offer(disc.centre + unit * along + vec2(-unit.y, unit.x) * aside);
            offer(disc.centre + unit * along - vec2(-unit.y, unit.x) * aside);
        }
        for (const vec2 limit : {area.min, area.max}) {
            const vec2 beyond = limit - disc.centre;
            const vec2 reach = glm::sqrt(glm::max(disc.radius * disc.radius - beyond * beyond, vec2(0)));
            offer({limit.x, disc.centre.y + reach.x});
            offer({limit.x, disc.centre.y - reach.x});
            offer({disc.centre.x + reach.y, limit.y});
            offer({disc.centre.x - reach.y, limit.y});
        }
    }
    return best;
}

// --- routes

void Ground::findCorners()
{
    // Lists of neighbours hold indices into this vector, so all corners are replaced together.
    corners.clear();
    constexpr int count = 8;
    for (const Disc& disc : discs)
        for (int i = 0; i < count; ++i) {
            // So far out that the straight way to the next one passes the obstacle.
            const float angle = glm::two_pi<float>() * (float(i) + 0.5f) / count;
            // The corners of an octagon whose sides just clear the disc: 0.85 / cos(22.5°) is
            // about 0.92.
            const float radius = disc.radius / std::cos(glm::pi<float>() / count) + tolerance;
            const vec2 place = disc.centre + vec2(std::cos(angle), std::sin(angle)) * radius;
            if (area.contains(place) && isFree(place))
                corners.push_back({place, {}, false});
        }
}

const std::vector<int>& Ground::openCorners(int index)
{
    // The list stays valid until findCorners() runs again; isKnown also marks one that was
    // searched and came out empty.
    Corner& corner = corners[size_t(index)];
    if (!corner.isKnown)
        for (int i = 0; i < int(corners.size()); ++i)
            if (i != index && isOpen(corner.place, corners[size_t(i)].place))
                corner.open.push_back(i);
    corner.isKnown = true;
    return corner.open;
}

std::vector<vec2> Ground::route(vec2 from, vec2 to)
{
    if (isOpen(from, to))
        return {to};

    struct Reached
    {
        float length = std::numeric_limits<float>::max();
        int before = -1;
    };
    struct Step
    {
        float estimate;
        int corner;

        // Turned round because the queue yields its largest element first, and the smallest
        // estimate is wanted.
        bool operator<(const Step& other) const { return estimate > other.estimate; }
    };
    std::vector<Reached> reached(corners.size());
    std::priority_queue<Step> next;
    const auto reach = [&](int corner, float length, int before) {
        Reached& known = reached[size_t(corner)];
        if (length >= known.length)
            return;
        known = {length, before};
        // A queued entry can't be changed, so a shorter way adds a second one and the older is
        // skipped later as outdated.
        next.push({length + glm::distance(corners[size_t(corner)].place, to), corner});
    };

    const auto wayTo = [&](int corner) {
        std::vector<vec2> points;
        for (; corner >= 0; corner = reached[size_t(corner)].before)
            points.insert(points.begin(), corners[size_t(corner)].place);
        return points;
    };

    for (int i = 0; i < int(corners.size()); ++i)
        if (isOpen(from, corners[size_t(i)].place))
            reach(i, glm::distance(from, corners[size_t(i)].place), -1);
    int nearest = -1;
    while (!next.empty()) {
        const int corner = next.top().corner;
        const vec2 place = corners[size_t(corner)].place;
        const float length = reached[size_t(corner)].length;
        const bool isOutdated = next.top().estimate > length + glm::distance(place, to);
        next.pop();
        if (isOutdated)
            continue;
        // Remembers the reached corner closest to the end, in case the end can't be reached.
        if (glm::distance(place, to) < glm::distance(nearest < 0 ? from : corners[size_t(nearest)].place, to))
            nearest = corner;
        // The estimate is now the true length of the way, and no entry left has a smaller one, so
        // no shorter way over corners remains.
        if (isOpen(place, to)) {
            std::vector<vec2> points = wayTo(corner);
            points.push_back(to);
            return points;
        }
        for (const int other : openCorners(corner))
            reach(other, length + glm::distance(place, corners[size_t(other)].place), corner);
    }
    return nearest < 0 ? std::vector{from} : wayTo(nearest);
}

} // namespace engine
