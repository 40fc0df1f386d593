#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "game/data/boxes/BoxTimer.h"
#include "game/main/SaveWatch.h"

// Brings up the game when the main scene stands, and drives it from then on.
class GameMain : public engine::Behaviour
{
public:
    GameMain();

    void wake() override;
    void start() override;
    void update(float SecTime) override;

private:
    std::array<BoxTimer, 2> boxTimers{BoxTimer(0), BoxTimer(1)};
    SaveWatch saveWatch;
    // Since the day's coins were last reported.
    float mSendCoinEventTime = 0;
};
