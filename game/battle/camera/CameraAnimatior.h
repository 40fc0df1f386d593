#pragma once

#include <functional>

#include "engine/anim/Tween.h"
#include "game/app/ModeType.h"
#include "game/app/core/Single.h"

// Moves the camera of the battles: along the field as the player's finger drags it, and by itself to what he
// must see. It only ever moves along z.
class CameraAnimatior : public Monsigle<CameraAnimatior>
{
public:
    // Where it stands when a battle begins, and when a headquarters falls.
    static constexpr float home = -4.3f;
    static constexpr float victory = 45;
    static float defeat();

    // To where battles of that mode begin, without a finger on it.
    void IntiCameraPoint(ModeType mode = ModeType::nomalType);
    // From home, it sees the whole width of the hub's camp however narrow the screen is.
    void ShowCamp();
    // From now on it follows the finger, beginning where it is. Not on the crossbow range.
    void CameraCouldMove();
    void CameraCanNotMove();
    // Moves it as the finger would, which can take over at any time.
    void Slide(float z) const;
    // The farther, the longer it takes. The finger waits, and has to be let back by hand.
    // Returns its seconds.
    float FlyTo(float z, std::function<void()> then = {});
    // Home, in the time that the whole battlefield takes, from wherever it is.
    void FlyHomeSlowly(std::function<void()> then);
    // Shows a beginner the battlefield, slowly, up to where the armies meet. There the finger takes over.
    void GuideCameraMove();
    // Narrows its view on what falls.
    void LookCloser();

    void lateUpdate(float) override;

private:
    void Put(float z);
    void Fly(float z, float seconds, std::function<void()> then);

    // The ends of the way that the finger can move it.
    float nearest = home;
    float farthest = 0;
    engine::TweenHandle flight;
    engine::TweenHandle zoom;
    bool isMainCamreaMove = false;
};
