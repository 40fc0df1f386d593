#pragma once

#include "engine/anim/Tween.h"

// Something with a group that fades in and out as a whole, and is switched off while it can't be seen.
class Fading
{
public:
    Fading(engine::Object& object, float inSeconds, float outSeconds);

    void Show();
    // It leaves by itself after that time.
    void ShowFor(float seconds);
    void Hide();
    void HideAtOnce();
    // Also while it fades.
    bool IsShown() const;

    engine::Object& object;

private:
    const float inSeconds;
    const float outSeconds;
    engine::TweenHandle fade;
    engine::TweenHandle stay;
};
