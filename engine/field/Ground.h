#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace engine {

class Obstacle;

// The flat ground that agents walk on: a rectangle without the round places that obstacles cover. Points
// are x and z of the world.
class Ground
{
public:
    static Ground& get();

    Box2 area{{-3, -2}, {3, 85}};

    // Takes over what obstacles did since the last tick.
    void refresh();
    // Changes whenever the free ground does.
    int revision() const { return revisions; }

    bool isFree(vec2 place) const;
    // Whether one can walk straight from one free place to another.
    bool isOpen(vec2 from, vec2 to) const;
    // The nearest free place; of several equally near ones, that on the side of from.
    vec2 nearestFree(vec2 place, vec2 from) const;
    // The same in a hurry, for somebody who has only just walked into an obstacle.
    vec2 slideOut(vec2 place) const;
    // The points at which the shortest way turns, with its end. If there is no way it ends as
    // near as one can get.
    std::vector<vec2> route(vec2 from, vec2 to);

private:
    friend class Obstacle;

    // Obstacles keep the middle of every body this far away.
    static constexpr float bodyRadius = 0.25f;

    struct Disc
    {
        vec2 centre;
        float radius;

        friend bool operator==(const Disc&, const Disc&) = default;
    };
    // A point beside an obstacle where ways can turn.
    struct Corner
    {
        vec2 place;
        // The other corners that can be seen from it; found when a route first needs them.
        std::vector<int> open;
        bool isKnown = false;
    };

    void findCorners();
    const std::vector<int>& openCorners(int index);

    std::vector<Obstacle*> obstacles;
    std::vector<Disc> discs;
    std::vector<Corner> corners;
    int revisions = 0;
};

} // namespace engine
