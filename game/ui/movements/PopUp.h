#pragma once

#include <functional>

#include "engine/anim/Tween.h"

// Lets an object pop up in the middle of its parent, rise and fold away.
class PopUp
{
public:
    struct Course
    {
        float rise;
        float riseSeconds;
        float foldSeconds;
        // Once it has gone.
        std::function<void()> then{};
    };

    // In place of what it still plays.
    void Play(engine::Object& object, const Course& course);
    bool IsPlaying() const { return step.isRunning(); }

private:
    void Rise(engine::Object& object, const Course& course);
    void Fold(engine::Object& object, const Course& course);

    engine::TweenHandle step;
};
