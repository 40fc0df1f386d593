#pragma once

#include "engine/core/Math.h"
#include "game/hud/HudPart.h"

class Army;
class Fighter;
class StanceHints;

// On the first levels the camera follows the army that was sent to attack, whenever it fights where the
// player can't see it, and comes home with it. That ends for the battle when he moves the camera himself.
class CameraMove : public HudPart
{
public:
    CameraMove(GUI_GamePanel& panel, StanceHints& hints) : HudPart(panel), hints(hints) {}

    void ReSetGame() override;
    void Run(float SecTime) override;

private:
    void WatchFinger(float cameraZ);
    // Of the player's troops who have met a foe, if there are any.
    static const Fighter* Foremost(const Army& army);

    StanceHints& hints;
    bool isFollowing = false;
    bool isMoving = false;
    // At the last press.
    engine::vec2 MouseDownPos{0};
    float downCameraZ = 0;
};
