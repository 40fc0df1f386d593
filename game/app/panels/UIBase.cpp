/*
 * Takes a panel through its states, at most one step a tick: Enter until its clip is over, Run,
 * and after a close Exit, then Destroy or DontDestroy, on which ABUIManagerDepend acts. It also
 * plays the clips, locks the panel meanwhile and runs the timed unlock.
 */
#include "game/app/panels/UIBase.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"

void UIBase::OnEnter(const Paras&)
{
    state = UIState::Enter;
    PlayFromStart("Enter");
    Lock();
}

void UIBase::OnExit(const Paras&)
{
    if (!isNeedJumpExitAnimation)
        PlayFromStart("Exit");
    Lock();
}

void UIBase::Run(float)
{
    // Nothing to do until the panel closes.
    state = UIState::None;
}

void UIBase::PlayBtnSound()
{
    GameAudio::PlayClick();
}

void UIBase::ButtonOnclickAnimation(Object& game, std::function<void()> then)
{
    tween::scale(game, 0.9f, 0.1f)
        .ease(Ease::InOutQuint)
        .thereAndBack(2)
        .then([&game, then = std::move(then)] { tween::scale(game, 1, 0.1f).then(then); });
}

void UIBase::Update(float SecTime)
{
    if (state == UIState::Enter)
        OnEnterAnimation();
    else if (state == UIState::Run)
        Run(SecTime);
    else if (state == UIState::Exit)
        OnExitAnition();
    AutoUnlockUpdate(SecTime);
}

void UIBase::AutoUnlock(float time, std::function<void()> then)
{
    // A second call replaces both the time and the callback of the first.
    LockTime = time;
    autoUnlockCallBack = std::move(then);
}

void UIBase::AutoUnlockUpdate(float SecTime)
{
    // With 0.5 seconds and ticks of 0.2 the rest is 0.3, 0.1, then below zero, so the third tick
    // unlocks.
    if (!LockTime || (*LockTime -= SecTime) > 0)
        return;
    // Time and callback are cleared before the call, so that it can set a new AutoUnlock.
    LockTime.reset();
    UnLock();
    if (const auto call = std::exchange(autoUnlockCallBack, nullptr))
        call();
}

void UIBase::OnEnterAnimation()
{
    if (!IsOver("Enter"))
        return;
    state = UIState::Run;
    UnLock();
    RunCallBack();
}

void UIBase::OnExitAnition()
{
    // After an exit clip this takes two ticks: one sets isExitAniFinish, the next the final state.
    // A skipped clip needs only one.
    if (isNeedJumpExitAnimation || isExitAniFinish) {
        state = isNeedDestroy ? UIState::Destroy : UIState::DontDestroy;
        return;
    }
    if (IsOver("Exit")) {
        isExitAniFinish = true;
        UnLock();
    }
}

void UIBase::RunCallBack()
{
    // It may open or close this very panel, which sets the next one.
    if (const auto call = std::exchange(callBack, nullptr))
        call();
}

Animator* UIBase::animator() const
{
    return resource->component<Animator>();
}

void UIBase::PlayFromStart(const char* clip)
{
    if (Animator* player = animator()) {
        player->setEnabled(true);
        player->rebind();
        player->play(clip);
    }
}

// Also true for a panel without such a clip, so that it never waits for one.
bool UIBase::IsOver(const char* clip) const
{
    const Animator* player = animator();
    return !player || !player->isIn(clip) || player->normalisedTime() >= 1;
}
