#include "game/hud/coach/CameraMove.h"

#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/coach/StanceHints.h"
#include "game/ui/MiddleScrollRect.h"

// In each tick, besides a metre a second.
static constexpr float stride = 0.5f;
// From the camera to what it shows in the middle of the picture.
static constexpr float toMiddle = 31;
static constexpr float endsAt = 35;
// The boxes at the upper edge of the screen and the controls at the lower one hide what is beyond.
static constexpr float belowBoxes = 380;
static constexpr float aboveControls = 470;
// Less is no drag: of the finger on the canvas, of the camera on the field.
static constexpr float BasePostY = 50;
static constexpr float BasePostZ = 0.1f;

static bool isInSight(const Fighter& fighter)
{
    const std::optional<vec2> point = Camera::main()->canvasPoint(fighter.GetPos());
    return point && point->y > belowBoxes && point->y < Screen::get().canvasSize().y - aboveControls;
}

void CameraMove::ReSetGame()
{
    isFollowing = true;
    isMoving = false;
}

void CameraMove::Run(float SecTime)
{
    const CameraAnimatior* const camera = CameraAnimatior::Instance();
    if (!camera || !StanceHints::IsEarlyLevel())
        return;
    const float z = camera->object().position().z;
    WatchFinger(z);
    const Army& army = panel.LiveBattle()->player;
    const Fighter* const foremost = army.IsAttacking() ? Foremost(army) : nullptr;
    const bool isOnItsWay = army.IsAttacking() && !foremost && !army.isThreatened;
    if (!isFollowing || isOnItsWay)
        return;
    // Home is where the army guards, and where foes are heading whom nobody fights.
    const float goal = foremost ? std::clamp(foremost->GetPos().z - toMiddle, CameraAnimatior::home, endsAt)
                                : CameraAnimatior::home;
    const float way = goal - z;
    const float step = SecTime + stride;
    isMoving = std::abs(way) > step && (isMoving || !foremost || !isInSight(*foremost));
    if (isMoving)
        camera->Slide(z + std::clamp(way, -step, step));
}

const Fighter* CameraMove::Foremost(const Army& army)
{
    const Fighter* foremost = nullptr;
    for (const auto& fighter : army.fighters)
        if (fighter->type != ArmyType::eArmyMill_4 &&
            (fighter->foe || fighter->stateType == PlayStateType::attack) &&
            (!foremost || fighter->GetPos().z > foremost->GetPos().z))
            foremost = fighter.get();
    return foremost;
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
    isFollowing = false;
    if (std::abs(input.pointer().y - MouseDownPos.y) >= BasePostY)
        hints.StopGameTutorialDragCamera();
}
