#pragma once

#include "engine/scene/Component.h"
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
    SaveWatch saveWatch;
    // Since the day's coins were last reported.
    float mSendCoinEventTime = 0;
};
