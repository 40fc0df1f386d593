#pragma once

#include "game/app/core/Single.h"

// Shakes the picture when something heavy falls or strikes.
class ShakeCamera : public Monsigle<ShakeCamera>
{
public:
    static void Shake();
    // Nobody can pause a battle meanwhile.
    static bool isshakeCamera();

    void update(float SecTime) override;

private:
    float shakeTime = 0;
};
