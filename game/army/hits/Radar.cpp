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

void Radar::Launch(vec3 from, vec3 to)
{
    from += fromShoulder;
    to += vec3(0, above, Shooter()->army.side.forward * beyond);
    object().setWorldPosition(from);
    const float flight = std::max(distance(from, to) / speed, 0.01f);
    velocity = (to - from) / flight + vec3(0, gravity * flight / 2, 0);
}

void Radar::Fly(float SecTime)
{
    velocity.y -= gravity * SecTime;
    object().setWorldPosition(object().worldPosition() + velocity * SecTime);
    const float along = length(vec2(velocity.x, velocity.z));
    object().setAngles(
        {-glm::degrees(std::atan2(velocity.y, along)), glm::degrees(std::atan2(velocity.x, velocity.z)), 0});
}
