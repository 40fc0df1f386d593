#pragma once

#include <string>

#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/UIBase.h"

// A window that stands over the hub and is closed by a button at its corner.
class MenuWindow : public UIBase
{
public:
    // In front of everything else.
    template <class Window> static void Open(const Paras& paras = {})
    {
        ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
        panels.OpenUI<Window>(Window::ownName, false, {}, paras);
        panels.PushUp(Window::ownName);
    }

    void OnEnter(const Paras& paras) override;
    void OnExit(const Paras& paras) override;

    // A button that clicks, and waits while the window is locked.
    void OnButton(engine::Object& button, std::function<void()> action);
    static void ShowTab(engine::Object& tab, bool isChosen);

protected:
    explicit MenuWindow(const char* name) : name(name) {}

    void OnButton(std::string_view path, std::function<void()> action);
    void Close();

private:
    const char* const name;
};
