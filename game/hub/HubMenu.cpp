/*
 * Opens and closes the menu sheet and leads to the settings and name windows. Its buttons share
 * one wrapper, which drops taps while the hub can't take clicks and otherwise plays the click
 * sound before acting.
 */
#include "game/hub/HubMenu.h"

#include "engine/anim/Animator.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/NameDialog.h"
#include "game/hub/SettingsDialog.h"
#include "game/ui/InputArea.h"

HubMenu::HubMenu(GUI_CompoundPanel& hub, SettingsDialog& settings, NameDialog& name)
    : Anim_Menu(hub.resource->get<Animator>("Root_Menu")), Btn_Bg(hub.resource->get("Root_Menu/Btn_Bg"))
{
    // The actions keep references to the hub and both dialogs, so these must live as long as the
    // buttons.
    const auto attach = [&hub](const char* path, std::function<void()> action) {
        InputArea::AttachGUIOnClick(hub, path, [&hub, action = std::move(action)] {
            if (!hub.IsCanOnClick())
                return;
            UIBase::PlayBtnSound();
            action();
        });
    };
    attach("Root_Menu/Btn_Menu", [this] { OpenMenu(!isOpenMenu); });
    attach("Root_Menu/Btn_Bg", [this] { OpenMenu(false); });
    attach("Root_Menu/Menu_BG/buttom/Btn_Set", [this, &settings] {
        OpenMenu(false);
        settings.Show();
    });
    attach("Root_Menu/Menu_BG/buttom/Btn_Name", [this, &name] {
        OpenMenu(false);
        name.Show();
    });
    attach("Root_Top/Top/Root_Name", [&name] { name.Show(); });
}

void HubMenu::OpenMenu(bool isOpen)
{
    // Entries and the background ask for closing without looking at the state; this keeps the exit
    // clip from playing on a closed sheet.
    if (isOpen == isOpenMenu)
        return;
    isOpenMenu = isOpen;
    Btn_Bg.setActive(isOpen);
    Anim_Menu.play(isOpen ? "Root_MenuAnim_1" : "Root_MenuAnim_Exit");
}
