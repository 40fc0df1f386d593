/*
 * Gives the windows over the hub what they share: they report to HubWindows when they open and
 * close, close themselves by name through the panel manager, and have buttons that heed the lock.
 */
#include "game/progression/MenuWindow.h"

#include "game/ui/InputArea.h"
#include "game/ui/dialogs/HubWindows.h"
#include "game/ui/showSprite.h"

void MenuWindow::OnEnter(const Paras& paras)
{
    UIBase::OnEnter(paras);
    HubWindows::Instance().Opened(*resource);
}

void MenuWindow::OnExit(const Paras& paras)
{
    UIBase::OnExit(paras);
    HubWindows::Instance().Closed(*resource);
}

void MenuWindow::Close()
{
    ABUIManagerDepend::Instance().CloseUI(name, false);
}

void MenuWindow::OnButton(Object& button, std::function<void()> action)
{
    // The lock is asked about at each click, not when the button is set up, and a click on a
    // locked window makes no sound either. The handler keeps a bare pointer to the window, so the
    // button must not outlive it.
    InputArea::AttachGUIOnClick(button, [this, action = std::move(action)] {
        if (CheckIsLock())
            return;
        PlayBtnSound();
        action();
    });
}

void MenuWindow::OnButton(std::string_view path, std::function<void()> action)
{
    OnButton(resource->get(path), std::move(action));
}

void MenuWindow::ShowTab(Object& tab, bool isChosen)
{
    showSprite(tab, isChosen ? "task2" : "task1");
}
