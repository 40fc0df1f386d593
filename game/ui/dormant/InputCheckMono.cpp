/*
 * Adds up the time without a touch while it runs, and calls back at the limit.
 */
#include "game/ui/dormant/InputCheckMono.h"

#include "engine/platform/Input.h"

static constexpr float mAimtime = 30;

InputCheckMono& InputCheckMono::Instance()
{
    static Handle<InputCheckMono> _instance;
    if (!_instance)
        _instance = &Object::create("InputCheckMono").add<InputCheckMono>();
    return *_instance;
}

void InputCheckMono::Reset()
{
    mCurtime = 0;
    mIsRunning = true;
}

void InputCheckMono::update(float SecTime)
{
    if (!mIsRunning)
        return;
    mCurtime += SecTime;
    // Taken before the count is cleared, so a touch in the due tick doesn't swallow the call.
    const bool isDue = mCurtime >= mAimtime;
    if (isDue || Input::get().isDown())
        mCurtime = 0;
    if (isDue && mFinishCallBack)
        mFinishCallBack();
}
