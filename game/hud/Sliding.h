#pragma once

#include "engine/anim/Tween.h"

// Something at the foot of the screen that slides out of sight and back.
class Sliding
{
public:
    Sliding(engine::Object& object, engine::Ease wayIn);

    void Show(bool isShow);

private:
    engine::Object& object;
    const engine::Ease wayIn;
    // From its anchor, so that it holds on every screen.
    const engine::vec2 place;
    engine::TweenHandle slide;
};
