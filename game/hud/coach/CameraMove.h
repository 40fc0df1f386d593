#pragma once

#include "engine/core/Math.h"
#include "game/hud/HudPart.h"

class StanceHints;

// On the first levels the camera goes to the deciding fight by itself, once the army that was sent to attack
// hits a fence. That ends for the battle when the player moves the camera himself or calls the army back.
class CameraMove : public HudPart
{
public:
    CameraMove(GUI_GamePanel& panel, StanceHints& hints) : HudPart(panel), hints(hints) {}

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;
    void StanceChosen(ArmyStateType stance) override;

    void EnemyFenceHit() { IsEnemyZLBoold = true; }

private:
    enum class Advance
    {
        Allowed,
        Started,
        Over,
    };

    void WatchFinger(float cameraZ);

    StanceHints& hints;
    Advance advance = Advance::Over;
    bool IsEnemyZLBoold = false;
    // At the last press.
    engine::vec2 MouseDownPos{0};
    float downCameraZ = 0;
};
