/*
 * Moves the camera along z either by the finger or by a tween, never both by design of
 * isMainCamreaMove: Fly clears it and CameraCouldMove sets it again. While it is set, lateUpdate
 * maps the finger's position to the track, 0 being nearest and 1 farthest. IntiCameraPoint sets
 * that track for a mode and leaves the finger off.
 */
#include "game/battle/camera/CameraAnimatior.h"

#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"
#include "game/ui/MiddleScrollRect.h"

namespace {

constexpr float height = 12;
constexpr float meeting = 22.15f;
constexpr float closerSeconds = 1;
// From the middle of the picture to its sides, with the whole camp in it.
constexpr float campSlope = 0.13f;

bool isTall()
{
    const vec2 size = Screen::get().canvasSize();
    return size.y >= size.x * 2;
}

struct Track
{
    // Degrees from bottom to top.
    float view;
    float nearest;
    float farthest;
};

// In reward mode both ends are home, which leaves the finger no way to go.
Track trackOf(ModeType mode)
{
    if (mode == ModeType::endlessType)
        return {27, -5, isTall() ? 49.5f : 40};
    return {isTall() ? 28.0f : 26, CameraAnimatior::home,
            mode == ModeType::rewardType ? CameraAnimatior::home : 40};
}

// Grows ever more slowly with the distance: a way of 0 takes 0.5 seconds, a way of 31 takes 1.5.
float secondsFor(float way)
{
    return std::pow(way + 1, 0.2f) - 0.5f;
}

} // namespace

float CameraAnimatior::defeat()
{
    return isTall() ? -9 : -7;
}

void CameraAnimatior::Put(float z)
{
    object().setPosition({0, height, z});
}

void CameraAnimatior::IntiCameraPoint(ModeType mode)
{
    // A tween left running would go on changing the place or the view set below.
    flight.cancel();
    zoom.cancel();
    const Track track = trackOf(mode);
    object().get<Camera>("").view = track.view;
    nearest = track.nearest;
    farthest = track.farthest;
    Put(nearest);
    CameraCanNotMove();
}

void CameraAnimatior::ShowCamp()
{
    const vec2 size = Screen::get().canvasSize();
    float& view = object().get<Camera>("").view;
    // Only ever widens the view. On a screen twice as high as wide, 2 * atan(0.26) is about 29
    // degrees, which replaces the track's 28.
    view = std::max(view, glm::degrees(2 * std::atan(campSlope * size.y / size.x)));
}

void CameraAnimatior::CameraCouldMove()
{
    // Also keeps Slide from dividing by zero.
    if (farthest == nearest)
        return;
    isMainCamreaMove = true;
    if (MiddleScrollRect* const finger = MiddleScrollRect::Instance())
        finger->setEnabled(true);
    // The finger takes on the camera's place first, or the next lateUpdate would make the picture
    // jump.
    Slide(object().position().z);
}

void CameraAnimatior::Slide(float z) const
{
    if (MiddleScrollRect* const finger = MiddleScrollRect::Instance())
        finger->setPosition((z - nearest) / (farthest - nearest));
}

void CameraAnimatior::CameraCanNotMove()
{
    isMainCamreaMove = false;
    if (MiddleScrollRect* const finger = MiddleScrollRect::Instance())
        finger->setEnabled(false);
}

void CameraAnimatior::Fly(float z, float seconds, std::function<void()> then)
{
    // With the finger still on, lateUpdate would overwrite the tween's position.
    CameraCanNotMove();
    flight.cancel();
    flight = tween::position(object(), {0, height, z}, seconds).then(std::move(then));
}

float CameraAnimatior::FlyTo(float z, std::function<void()> then)
{
    const float seconds = secondsFor(std::abs(z - object().position().z));
    Fly(z, seconds, std::move(then));
    return seconds;
}

void CameraAnimatior::FlyHomeSlowly(std::function<void()> then)
{
    Fly(home, secondsFor(victory - home), std::move(then));
}

void CameraAnimatior::GuideCameraMove()
{
    const float way = std::abs(meeting - object().position().z);
    // From home the way is 26.45, which takes about 4.2 seconds.
    Fly(meeting, std::sqrt(way + 1) - 1, [this] { CameraCouldMove(); });
}

void CameraAnimatior::LookCloser()
{
    Camera& camera = object().get<Camera>("");
    zoom = tween::value(camera, camera.view, isTall() ? 21 : 16, closerSeconds,
                        [&camera](float view) { camera.view = view; });
}

void CameraAnimatior::lateUpdate(float)
{
    const MiddleScrollRect* const finger = MiddleScrollRect::Instance();
    if (isMainCamreaMove && finger)
        Put(glm::mix(nearest, farthest, finger->position()));
}
