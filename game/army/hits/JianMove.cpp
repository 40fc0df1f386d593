/*
 * Moves a shot along a straight line fixed at launch, at a speed that may change during the first
 * second.
 */
#include "game/army/hits/JianMove.h"

#include "engine/assets/Attributes.h"
#include "engine/scene/Object.h"

void JianMove::read(const pugi::xml_node& node)
{
    Shot::read(node);
    speed = attribute::number(node, "speed", speed);
    lastSpeed = attribute::number(node, "last-speed", speed);
    farthest = attribute::number(node, "farthest", farthest);
}

void JianMove::Launch(vec3 from, vec3 to)
{
    time = 0;
    // Equal points give no direction, and normalizing a zero vector would yield NaN, so the
    // previous direction stays.
    if (from != to)
        direction = normalize(to - from);
    object().setAngles(
        {-glm::degrees(std::asin(direction.y)), glm::degrees(std::atan2(direction.x, direction.z)), 0});
}

void JianMove::Fly(float SecTime)
{
    time += SecTime;
    // From 20 to 10, say, it makes 15 after half a second and 10 from one second on.
    const float now = glm::mix(speed, lastSpeed, std::min(time, 1.0f));
    object().setWorldPosition(object().worldPosition() + direction * now * SecTime);
    if (object().worldPosition().z > farthest)
        End();
}
