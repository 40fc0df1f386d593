#include "game/hub/menu/HubMenu.h"

#include "engine/anim/Animator.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/menu/NameDialog.h"
#include "game/hub/menu/SettingsDialog.h"
#include "game/ui/InputArea.h"

static const std::string buttons = "Root_Menu/Menu_BG/buttom/";
static constexpr const char* entryNames[] = {"Btn_Task", "Btn_SignIn", "Btn_Skin", "Btn_Activity"};

static constexpr int firstLevelWithTasks = 5;

HubMenu::HubMenu(GUI_CompoundPanel& hub, SettingsDialog& settings, NameDialog& name)
    : hub(hub), Anim_Menu(hub.resource->get<Animator>("Root_Menu")),
      Btn_Bg(hub.resource->get("Root_Menu/Btn_Bg"))
{
    Bind("Root_Menu/Btn_Menu", [this] { OpenMenu(!isOpenMenu); });
    Bind("Root_Menu/Btn_Bg", [this] { OpenMenu(false); });
    Bind(buttons + "Btn_Set", [this, &settings] {
        OpenMenu(false);
        settings.Show();
    });
    Bind(buttons + "Btn_Name", [this, &name] {
        OpenMenu(false);
        name.Show();
    });
    Bind("Root_Top/Top/Root_Name", [&name] { name.Show(); });
}

void HubMenu::Bind(const std::string& path, std::function<void()> action)
{
    InputArea::AttachGUIOnClick(hub, path, [this, action = std::move(action)] {
        if (!hub.IsCanOnClick())
            return;
        UIBase::PlayBtnSound();
        action();
    });
}

void HubMenu::Attach(MenuEntry entry, std::function<void()> action)
{
    isAttached[size_t(entry)] = true;
    Bind(buttons + entryNames[size_t(entry)], [this, action = std::move(action)] {
        OpenMenu(false);
        action();
    });
}

Object& HubMenu::Button(MenuEntry entry) const
{
    return hub.resource->get(buttons + entryNames[size_t(entry)]);
}

void HubMenu::Refresh()
{
    for (const MenuEntry entry : {MenuEntry::Task, MenuEntry::SignIn})
        Button(entry).setActive(isAttached[size_t(entry)] && PlayerDate::mPlayLevel >= firstLevelWithTasks);
    UpdateMenuRedTips();
}

void HubMenu::SetRedDot(MenuEntry entry, bool isShown)
{
    Button(entry).get("Img_red").setActive(isShown);
    UpdateMenuRedTips();
}

void HubMenu::UpdateMenuRedTips()
{
    const auto hasDot = [this](MenuEntry entry) { return Button(entry).get("Img_red").isActiveSelf(); };
    const bool isDailyDue = PlayerDate::mPlayLevel >= firstLevelWithTasks &&
                            (hasDot(MenuEntry::Task) || hasDot(MenuEntry::SignIn));
    hub.resource->get("Root_Menu/Btn_Menu/Img_red").setActive(isDailyDue || hasDot(MenuEntry::Activity));
}

void HubMenu::OpenMenu(bool isOpen)
{
    if (isOpen == isOpenMenu)
        return;
    isOpenMenu = isOpen;
    Btn_Bg.setActive(isOpen);
    Anim_Menu.play(isOpen ? "Root_MenuAnim_1" : "Root_MenuAnim_Exit");
}
