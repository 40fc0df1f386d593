#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/scene/Object.h"

namespace engine {
class Animator;
}

// A full-screen panel: its object, and the way from its opening to its closing. Derived panels bind the
// objects of their template in Init and override what they need.
class UIBase : public engine::Tracked
{
public:
    enum class UIState
    {
        // Shown and idle, or never opened.
        None,
        Enter,
        Run,
        Exit,
        // Closed: to be destroyed, or to be hidden and kept.
        Destroy,
        DontDestroy,
    };

    // Texts that the opener hands over.
    using Paras = std::vector<std::string>;

    virtual ~UIBase() = default;

    // Once, right after the panel was created.
    virtual void Init() {}
    // An opening with the enter clip. Overrides call the base.
    virtual void OnEnter(const Paras& paras);
    // A close begins. Overrides call the base.
    virtual void OnExit(const Paras& paras);
    // An opening without the enter clip.
    virtual void virtualEnter(const Paras&) {}
    // Every tick while the panel is open, for those that override it.
    virtual void Run(float SecTime);
    virtual void OnApplicationPause(bool) {}
    virtual void OnApplicationFocus(bool) {}

    // The buttons of a locked panel ignore presses.
    void Lock() { isLock = true; }
    void UnLock() { isLock = false; }
    bool CheckIsLock() const { return isLock; }
    // After so many seconds in which the panel was not idle.
    void AutoUnlock(float time, std::function<void()> then = {});
    void CancelAutoUnlock() { LockTime.reset(); }

    // Presses it in and lets it go.
    static void ButtonOnclickAnimation(engine::Object& game, std::function<void()> then = {});

    static void PlayBtnSound();

    // The copy of the template that this panel shows.
    engine::Handle<engine::Object> resource;
    UIState state = UIState::None;

private:
    friend class ABUIManagerDepend;

    void Update(float SecTime);
    void OnEnterAnimation();
    void OnExitAnition();
    void AutoUnlockUpdate(float SecTime);
    void RunCallBack();
    void PlayFromStart(const char* clip);
    bool IsOver(const char* clip) const;
    engine::Animator* animator() const;

    bool isLock = false;
    std::optional<float> LockTime;
    std::function<void()> autoUnlockCallBack;
    // Shown as a mere picture.
    bool isVirtual = false;
    bool isNeedJumpExitAnimation = false;
    bool isNeedDestroy = false;
    bool isExitAniFinish = false;
    // Of the opening, then of the close.
    std::function<void()> callBack;
};
