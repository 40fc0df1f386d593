#pragma once

#include "game/hud/Fading.h"
#include "game/hud/HudPart.h"

// On the first levels: tells a player with a large army to attack, and one who attacks that he can follow it.
class StanceHints : public HudPart
{
public:
    explicit StanceHints(GUI_GamePanel& panel);

    // Those on which the player is still helped. The first one has its own tutorial.
    static bool IsEarlyLevel();

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool) override;
    void StanceChosen(ArmyStateType stance) override;

    void StopGameTutorialAttack() { Tutorial_Attack.Hide(); }
    // He has dragged the camera, so he knows how.
    void StopGameTutorialDragCamera();

private:
    void WatchArmy(int heroes, float SecTime);
    void StartGameTutorialAttack(int heroes);

    Fading Tutorial_Attack;
    Fading Tutorial_DragCamera;
    float mCurGameTutorialAttackTime = 0;
    float mCurGameTutorialDragCameraTime = 0;
    // The army has become large, and is not yet full.
    bool isLarge = false;
    bool isDragTaught = false;
};
