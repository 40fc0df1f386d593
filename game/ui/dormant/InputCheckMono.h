#pragma once

#include <functional>

#include "engine/scene/Component.h"

// Tells each time that the player has not touched the screen for half a minute.
class InputCheckMono : public engine::Behaviour
{
public:
    // It makes itself at its first use, and stands still until it is begun.
    static InputCheckMono& Instance();
    void SetCallBack(std::function<void()> cb) { mFinishCallBack = std::move(cb); }

    // Counts from the beginning.
    void Reset();
    // Stands still, and counts on.
    void Stop() { mIsRunning = false; }
    void Back() { mIsRunning = true; }

    void update(float SecTime) override;

private:
    bool mIsRunning = false;
    float mCurtime = 0;
    std::function<void()> mFinishCallBack;
};
