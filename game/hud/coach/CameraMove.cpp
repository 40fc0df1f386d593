#include "game/hud/coach/CameraMove.h"

#include "engine/platform/Input.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/coach/StanceHints.h"
#include "game/ui/MiddleScrollRect.h"

// In each tick, besides a metre a second.
static constexpr float stride = 0.5f;
static constexpr float endsAt = 35;
// Less is no drag: of the finger on the canvas, of the camera on the field.
static constexpr float BasePostY = 50;
static constexpr float BasePostZ = 0.1f;

void CameraMove::ReSetGame()
{
    advance = StanceHints::IsEarlyLevel() ? Advance::Allowed : Advance::Over;
    IsEnemyZLBoold = false;
}

void CameraMove::StanceChosen(ArmyStateType stance)
{
    if (advance != Advance::Over)
        advance = stance == ArmyStateType::eAttack ? Advance::Started : Advance::Over;
}

void CameraMove::ShowStateImg(bool isShow)
{
    if (!isShow && advance == Advance::Started)
        advance = Advance::Over;
}

void CameraMove::Run(float SecTime)
{
    const CameraAnimatior* const camera = CameraAnimatior::Instance();
    if (!camera || !StanceHints::IsEarlyLevel())
        return;
    const float z = camera->object().position().z;
    WatchFinger(z);
    if (advance != Advance::Started || !IsEnemyZLBoold || panel.LiveBattle()->player.AttackNum() == 0)
        return;
    const float next = z + SecTime + stride;
    camera->Slide(next);
    if (next >= endsAt)
        advance = Advance::Over;
}

void CameraMove::WatchFinger(float cameraZ)
{
    const Input& input = Input::get();
    if (input.wasPressed()) {
        MouseDownPos = input.pointer();
        downCameraZ = cameraZ;
    }
    const MiddleScrollRect* const slider = MiddleScrollRect::Instance();
    if (!slider || !slider->isDragged() || std::abs(cameraZ - downCameraZ) <= BasePostZ)
        return;
    advance = Advance::Over;
    if (std::abs(input.pointer().y - MouseDownPos.y) >= BasePostY)
        hints.StopGameTutorialDragCamera();
}
