#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/core/Handle.h"

namespace engine {
class Animator;
class Object;
} // namespace engine

// A full-screen panel: its object, and the way from its opening to its closing. Derived panels bind the
// objects of their template in Init and override what they need.
class UIBase : public engine::Tracked
{
public:
    enum class UIState
    {
        None,
        Enter,
        Run,
        Exit,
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
    virtual void Destroy();
    virtual void Update(float SecTime);
    virtual void OnEnterAnimation(float SecTime);
    // Every tick while the panel is open, for those that override it.
    virtual void Run(float SecTime);
    virtual void OnExitAnition(float SecTime);

    // A locked panel's buttons ignore presses.
    void Lock() { isLock = true; }
    void UnLock() { isLock = false; }
    bool CheckIsLock() const { return isLock; }

    static void PlayBtnSound();

    // The copy of the template that this panel shows.
    engine::Object* resource = nullptr;
    UIState state = UIState::None;

protected:
    engine::Animator* animator() const;

private:
    friend class ABUIManagerDepend;

    void PlayFromStart(const char* clip);
    bool IsClipOver() const;

    bool isLock = false;
    bool isNeedJumpExitAnimation = false;
    bool isNeedDestroy = false;
    bool isExitAniFinish = false;
    std::function<void()> callBack;
};
