/*
 * Keeps the panels in InstanceList and moves them between hidden, shown and gone. Open takes a
 * panel from the list or has Create load its bundle and copy its template, and Enter then starts
 * it. CloseUI only marks a panel as exiting; the panel's own update carries it on to Destroy or
 * DontDestroy, and the next Update here destroys or hides it. Objects can vanish with their scene,
 * so Find skips entries whose object is gone and ForgetGone drops them.
 */
#include "game/app/panels/ABUIManagerDepend.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/core/Utf8.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/panels/ABManagerDepend.h"

// "GUI_GamePanel" is in the bundle "gui_gamepanel".
static std::string bundleOf(const std::string& name)
{
    return lowered(name);
}

// --- opening

UIBase* ABUIManagerDepend::Open(const std::string& name, const Maker& make, bool isJumpEnter, Action cb,
                                const UIBase::Paras& paras)
{
    UIBase* panel = Find(name);
    // A virtual panel is active too, but it goes on to Enter, which turns it into a real one.
    if (panel && panel->resource->isActiveSelf() && !panel->isVirtual)
        return panel;

    if (panel)
        panel->resource->setActive(true);
    else
        panel = Create(name, make);
    if (panel)
        Enter(name, *panel, isJumpEnter, std::move(cb), paras);
    return panel;
}

UIBase* ABUIManagerDepend::Create(const std::string& name, const Maker& make)
{
    // An entry of this name whose object is gone may still be listed. Destroy takes the first
    // entry of a name, so it would hit that one instead of the new one.
    ForgetGone();

    if (!Exists(name)) {
        log::warning("there is no panel " + name);
        return nullptr;
    }
    const std::string bundle = bundleOf(name);
    // A bundle that is still loaded from an earlier scene gains no reference here, so the single
    // release in Destroy matches.
    ABManagerDepend::Instance().LoadAssetBundle(bundle, true);
    const auto prefab = ABManagerDepend::Instance().GetResource<Template>(bundle, name, true);
    if (!prefab)
        return nullptr;

    Object& object = prefab->instantiate(&World::get().root().get("Canvas/UI"));
    object.setActive(true);
    // The panel is listed and has its object before Init runs, so that Init can reach both and
    // Destroy finds the entry when Init fails. The reference stays valid if Init opens further
    // panels, as the list holds only pointers.
    InstanceList.emplace_back(name, make());
    UIBase& panel = *InstanceList.back().second;
    panel.resource = &object;
    if (log::guarded(name.c_str(), [&] { panel.Init(); }))
        return &panel;

    // A panel that lacks half of its objects would fail at every touch.
    Destroy(name);
    return nullptr;
}

void ABUIManagerDepend::Enter(const std::string& name, UIBase& panel, bool isJumpEnter, Action cb,
                              const UIBase::Paras& paras)
{
    panel.isVirtual = false;
    if (!isJumpEnter) {
        panel.OnEnter(paras);
        panel.state = UIBase::UIState::Enter;
        // The callback waits in the panel until its update finds the enter clip over.
        panel.callBack = std::move(cb);
        return;
    }

    panel.virtualEnter(paras);
    panel.state = UIBase::UIState::Run;
    // The last close or a virtual showing may have left the panel locked, and without an enter
    // clip nothing else would unlock it.
    panel.UnLock();
    if (cb)
        cb();

    // The result screen starts its clips itself.
    Animator* const animator = panel.animator();
    if (!animator || name == "GUI_EndPanel")
        return;
    animator->rebind();
    animator->play("Enter", 1);
    CoroutineHelper::DelayRunByFrame(
        1, [animator] { animator->play("Update"); }, animator);
}

void ABUIManagerDepend::virtualOpenUI(const std::string& name, const UIBase::Paras& paras)
{
    UIBase* const panel = Find(name);
    if (!panel)
        return;
    panel->resource->setActive(true);
    // Either of None and isVirtual keeps Update from running the panel, so it stays a still
    // picture until Enter or virtualCloseUI.
    panel->state = UIBase::UIState::None;
    panel->isVirtual = true;
    panel->virtualEnter(paras);
    panel->Lock();
    if (Animator* const animator = panel->animator()) {
        animator->rebind();
        animator->play("Enter", 1);
    }
}

// --- closing

void ABUIManagerDepend::virtualCloseUI(const std::string& name)
{
    // Runs no callback and leaves the state alone. It works on real panels too:
    // OpenUINoActiveLimit needs the panel inactive, or Open would return early.
    if (UIBase* const panel = Find(name)) {
        panel->resource->setActive(false);
        panel->UnLock();
        panel->isVirtual = false;
    }
}

void ABUIManagerDepend::CloseUI(const std::string& name, bool isJumpAnimation, Action callback,
                                bool isDestroy, const UIBase::Paras& paras)
{
    UIBase* const panel = Find(name);
    // A second close during the first is ignored, and its callback is dropped.
    if (!panel || panel->state == UIBase::UIState::Exit)
        return;

    // OnExit reads isNeedJumpExitAnimation to decide on the exit clip, so the flags must be set
    // before the call.
    panel->isExitAniFinish = false;
    panel->callBack = std::move(callback);
    panel->isNeedDestroy = isDestroy;
    panel->isNeedJumpExitAnimation = isJumpAnimation;
    panel->state = UIBase::UIState::Exit;
    panel->OnExit(paras);
    panel->Lock();
}

void ABUIManagerDepend::Hide(UIBase& panel, float SecTime)
{
    // The animator goes back to the enter clip while the object is still active, so that the exit
    // clip's last pose isn't kept for the next showing.
    if (Animator* animator = panel.animator()) {
        animator->play("Enter", 1);
        animator->advance(SecTime);
    }
    panel.resource->setActive(false);
    panel.isExitAniFinish = false;
    // Last, so that the callback finds the panel hidden and may open it again. The state stays
    // DontDestroy, but a hidden panel isn't among ShownPanels, so this happens once for each
    // close.
    panel.RunCallBack();
}

void ABUIManagerDepend::Destroy(const std::string& name)
{
    // Expects an entry of that name.
    const auto place = std::find_if(InstanceList.begin(), InstanceList.end(),
                                    [&](const auto& p) { return p.first == name; });
    const std::unique_ptr<UIBase> panel = std::move(place->second);
    InstanceList.erase(place);

    if (panel->resource)
        panel->resource->destroy();
    // The key path of what Create loaded as a "multi" bundle.
    ABManagerDepend::Instance().RealeaseByKeyPath("multi/" + bundleOf(name));
}

// Panels go with their scene.
void ABUIManagerDepend::ForgetGone()
{
    // Gives no bundle reference back; the bundle stays loaded for the next Create.
    std::erase_if(InstanceList, [](const auto& entry) { return !entry.second->resource; });
}

// --- every tick

void ABUIManagerDepend::Update(float SecTime)
{
    using enum UIBase::UIState;
    ForgetGone();

    // Callbacks open and close panels meanwhile, so both passes go by name.
    for (const std::string& name : ShownPanels()) {
        UIBase* const panel = Find(name);
        if (panel && panel->state == DontDestroy)
            log::guarded(name.c_str(), [&] { Hide(*panel, SecTime); });
        else if (panel && panel->state == Destroy) {
            log::guarded(name.c_str(), [&] { panel->RunCallBack(); });
            // Outside the guard, so that the panel goes even when its callback fails.
            this->Destroy(name);
        }
    }
    // The names are taken anew, so a panel that a callback has just opened gets its first update
    // in this same tick.
    for (const std::string& name : ShownPanels())
        if (UIBase* const panel = Find(name); panel && panel->state != None && !panel->isVirtual)
            log::guarded(name.c_str(), [&] { panel->Update(SecTime); });
}

void ABUIManagerDepend::OnApplicationPause(bool isPause)
{
    // Idle panels, which Update passes over, are told as well.
    for (const std::string& name : ShownPanels())
        if (UIBase* const panel = Find(name); panel && !panel->isVirtual)
            panel->OnApplicationPause(isPause);
}

void ABUIManagerDepend::OnApplicationFocus(bool isFocus)
{
    for (const std::string& name : ShownPanels())
        if (UIBase* const panel = Find(name); panel && !panel->isVirtual)
            panel->OnApplicationFocus(isFocus);
}

// --- looking up

UIBase* ABUIManagerDepend::Find(const std::string& name) const
{
    for (const auto& [ownName, panel] : InstanceList)
        if (ownName == name && panel->resource)
            return panel.get();
    return nullptr;
}

bool ABUIManagerDepend::Exists(const std::string& name) const
{
    return ABManagerDepend::Instance().Has(bundleOf(name), true);
}

bool ABUIManagerDepend::CheckIsActive(const std::string& name) const
{
    // True for a virtual panel as well.
    const UIBase* const panel = Find(name);
    return panel && panel->resource->isActiveSelf();
}

void ABUIManagerDepend::PushUp(const std::string& name)
{
    if (UIBase* const panel = Find(name))
        panel->resource->toFront();
}

void ABUIManagerDepend::PushDown(const std::string& name)
{
    if (UIBase* const panel = Find(name))
        panel->resource->toBack();
}

std::vector<std::string> ABUIManagerDepend::ShownPanels() const
{
    // Copies of the names, so that callers can go through them while the list changes.
    std::vector<std::string> names;
    for (const auto& [name, panel] : InstanceList)
        if (panel->resource && panel->resource->isActiveSelf())
            names.push_back(name);
    return names;
}
