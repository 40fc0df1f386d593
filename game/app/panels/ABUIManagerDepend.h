#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "game/app/core/Single.h"
#include "game/app/panels/UIBase.h"

// Owns the full-screen panels. Everybody addresses a panel by its name, which is also that of its class and
// of its template. A panel is created when it is first opened and kept, hidden, when it is closed.
class ABUIManagerDepend : public Single<ABUIManagerDepend>
{
public:
    using Action = std::function<void()>;

    void Update(float SecTime);
    // Hands it on to the panels that are open.
    void OnApplicationPause(bool isPause);
    void OnApplicationFocus(bool isFocus);

    // With isJumpEnter the panel stands there at once, and cb runs before this returns; otherwise cb runs
    // when the enter clip is over. A panel that is already shown is only returned, and cb is dropped. Nothing
    // when there is no such panel or it is not a T.
    template <class T>
    T* OpenUI(const std::string& name, bool isJumpEnter, Action cb = {}, const UIBase::Paras& paras = {})
    {
        const auto make = [] { return std::make_unique<T>(); };
        return dynamic_cast<T*>(Open(name, make, isJumpEnter, std::move(cb), paras));
    }
    // The same, but one that is shown enters anew.
    template <class T>
    T* OpenUINoActiveLimit(const std::string& name, bool isJumpEnter, Action cb = {},
                           const UIBase::Paras& paras = {})
    {
        virtualCloseUI(name);
        return OpenUI<T>(name, isJumpEnter, std::move(cb), paras);
    }
    // Creates it hidden, so that its first opening has nothing to load.
    template <class T> void PreLoad(const std::string& name)
    {
        if (!Find(name) && Create(name, [] { return std::make_unique<T>(); }))
            virtualCloseUI(name);
    }
    // Shows a panel that exists as a mere picture, locked and never updated, and hides one at once.
    void virtualOpenUI(const std::string& name, const UIBase::Paras& paras = {});
    void virtualCloseUI(const std::string& name);
    // The callback runs when the panel is gone from the screen.
    void CloseUI(const std::string& name, bool isJumpAnimation, Action callback = {}, bool isDestroy = false,
                 const UIBase::Paras& paras = {});

    // Also hidden panels; nothing for one that was never opened or is not a T.
    template <class T> T* GetUI(const std::string& name) const { return dynamic_cast<T*>(Find(name)); }
    // Whether the game has such a panel, opened or not.
    bool Exists(const std::string& name) const;
    // Whether the panel is shown.
    bool CheckIsActive(const std::string& name) const;

    // Draws the panel in front of or behind all others.
    void PushUp(const std::string& name);
    void PushDown(const std::string& name);

    // The panels that are shown, in the order of their creation.
    std::vector<std::string> ShownPanels() const;

private:
    using Maker = std::function<std::unique_ptr<UIBase>()>;

    UIBase* Open(const std::string& name, const Maker& make, bool isJumpEnter, Action cb,
                 const UIBase::Paras& paras);
    UIBase* Create(const std::string& name, const Maker& make);
    void Enter(const std::string& name, UIBase& panel, bool isJumpEnter, Action cb,
               const UIBase::Paras& paras);
    void Hide(UIBase& panel, float SecTime);
    void Destroy(const std::string& name);
    void ForgetGone();
    UIBase* Find(const std::string& name) const;

    // In the order of their creation.
    std::vector<std::pair<std::string, std::unique_ptr<UIBase>>> InstanceList;
};
