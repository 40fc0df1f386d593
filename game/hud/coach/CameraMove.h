#pragma once

#include "engine/core/Math.h"
#include "game/hud/HudPart.h"

class Fighter;
class StanceHints;

// On the first levels the camera follows the army that was sent to attack, whenever it fights where the
// player can't see it. That ends for the battle when he moves the camera himself or calls the army back.
class CameraMove : public HudPart
{
public:
    CameraMove(GUI_GamePanel& panel, StanceHints& hints) : HudPart(panel), hints(hints) {}

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;
    void StanceChosen(ArmyStateType stance) override;

private:
    enum class Advance
    {
        Allowed,
        Started,
        Over,
    };

    void WatchFinger(float cameraZ);
    // The foremost of the player's troops who has met a foe; without any, the foe who has come closest.
    const Fighter* Foremost() const;

    StanceHints& hints;
    Advance advance = Advance::Over;
    bool isMoving = false;
    // At the last press.
    engine::vec2 MouseDownPos{0};
    float downCameraZ = 0;
};
