/*
 * Moves a shot in one of two ways, and posList decides which. While it is empty, Fly applies
 * gravity to the velocity that Launch worked out; once RaderStartMove has filled it, RaderMove
 * goes from point to point and ends the shot at the last.
 */
#include "game/army/hits/Radar.h"

#include "engine/scene/Object.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"

static constexpr float speed = 11;
static constexpr float gravity = 28.8f;
static constexpr vec3 fromShoulder(0, 0.15f, 0);
// It is aimed a little above the ground and beyond its mark.
static constexpr float above = 0.1f;
static constexpr float beyond = 0.13f;

static constexpr float curveSpeed = 10;
static constexpr vec3 curvePull(0, 3, 0);
static constexpr int curveSteps = 10;

void Radar::Launch(vec3 from, vec3 to)
{
    posList.clear();
    from += fromShoulder;
    to += vec3(0, above, Shooter()->army.side.forward * beyond);
    object().setWorldPosition(from);
    // The lower bound keeps the divisions below from failing when start and aim coincide.
    const float flight = std::max(distance(from, to) / speed, 0.01f);
    // Half the flight's gravity is added upwards, so rise and fall cancel out on arrival. Over a
    // distance of 11 the flight lasts 1 second and the extra climb is 14.4, which gravity of 28.8
    // turns into -14.4 by the end.
    velocity = (to - from) / flight + vec3(0, gravity * flight / 2, 0);
}

void Radar::Fly(float SecTime)
{
    if (!posList.empty())
        return RaderMove(SecTime);
    velocity.y -= gravity * SecTime;
    object().setWorldPosition(object().worldPosition() + velocity * SecTime);
    PointAlong(velocity);
}

void Radar::PointAlong(vec3 way)
{
    const float along = length(vec2(way.x, way.z));
    object().setAngles({-glm::degrees(std::atan2(way.y, along)), glm::degrees(std::atan2(way.x, way.z)), 0});
}

void Radar::RaderStartMove(vec3 pos, vec3 dis)
{
    const vec3 middle = (pos + dis) / 2.0f + curvePull;
    posList.clear();
    // Counts down so that the end of the curve is stored first and the nearest point last, where
    // pop_back is cheap. The pull of 3 on the middle point lifts the curve itself by 1.5 at its
    // halfway mark.
    for (int step = curveSteps; step > 0; --step) {
        const float part = float(step) / curveSteps;
        posList.push_back(glm::mix(glm::mix(pos, middle, part), glm::mix(middle, dis, part), part));
    }
    object().setWorldPosition(pos);
}

void Radar::RaderMove(float SecTime)
{
    const vec3 way = posList.back() - object().worldPosition();
    // The share of the remaining way covered in this tick, capped at 1 so that it doesn't
    // overshoot the point.
    const float part = std::min(curveSpeed * SecTime / length(way), 1.0f);
    PointAlong(way);
    object().setWorldPosition(object().worldPosition() + way * part);
    if (part < 1)
        return;
    posList.pop_back();
    if (posList.empty())
        End();
}
