/*
 * Shifts the picture at random on each update while shakeTime runs, and centres it again in the
 * update that uses up the time.
 */
#include "game/battle/camera/ShakeCamera.h"

#include "engine/render/Camera.h"

static constexpr float shakeSeconds = 0.7f;
// In parts of the picture.
static constexpr float least = -0.004f;
static constexpr float most = 0.016f;

void ShakeCamera::Shake()
{
    // A running shake is neither prolonged nor restarted.
    if (Instance() && !isshakeCamera())
        Instance()->shakeTime = shakeSeconds;
}

bool ShakeCamera::isshakeCamera()
{
    return Instance() && Instance()->shakeTime > 0;
}

void ShakeCamera::update(float SecTime)
{
    if (shakeTime <= 0)
        return;
    shakeTime -= SecTime;
    Random& random = Random::decoration();
    object().get<Camera>("").shift =
        shakeTime > 0 ? vec2(random.range(least, most), random.range(least, most)) : vec2(0);
}
