#pragma once

#include "engine/anim/Tween.h"

// Covers the whole screen, so that only what the tutorial shows above it takes touches.
class TutorialMask
{
public:
    explicit TutorialMask(engine::Object& object) : object(object) {}

    // It greys what is behind it, a little.
    void mMaskAnim(float seconds);
    // Unseen.
    void CatchTaps();
    void Hide();

private:
    engine::Object& object;
    engine::TweenHandle fade;
};
