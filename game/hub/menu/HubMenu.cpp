#include "game/hub/menu/HubMenu.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Grid.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/isOnlineOrTell.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/dialogs/HubWindows.h"

static const std::string buttons = "Menu_BG/buttom/";
static constexpr const char* entryNames[] = {"Btn_Task", "Btn_SignIn", "Btn_Skin", "Btn_Activity"};

HubMenu::HubMenu(GUI_CompoundPanel& hub)
    : hub(hub), Root_Menu(hub.resource->get("Root_Menu")), settings(hub), name(hub, [this] { FitSheet(); }),
      group(hub), giftCodes(hub)
{
    hub.OnButton("Root_Menu/Btn_Menu", [this] { isOpenMenu ? Fold() : Unfold(); });
    hub.OnButton("Root_Menu/Btn_Bg", [this] { Fold(); });
    Bind(buttons + "Btn_Set", [this] { settings.Show(); });
    Bind(buttons + "Btn_Rank", [this] { OnClickRankBtn(); });
    Bind(buttons + "Btn_organization", [this] { group.Show(); });
    Bind("Menu_BG/Btn_PIM", [this] { giftCodes.Show(); });
}

// --- the buttons

void HubMenu::Bind(const std::string& path, std::function<void()> action)
{
    hub.OnButton("Root_Menu/" + path, [this, action = std::move(action)] {
        if (isOpenMenu)
            action();
    });
}

void HubMenu::Attach(MenuEntry entry, std::function<void()> action)
{
    isAttached[size_t(entry)] = true;
    Bind(buttons + entryNames[size_t(entry)], std::move(action));
}

Object& HubMenu::Button(MenuEntry entry) const
{
    return Root_Menu.get(buttons + entryNames[size_t(entry)]);
}

void HubMenu::Refresh()
{
    Fold();
    for (const MenuEntry entry : {MenuEntry::Task, MenuEntry::SignIn})
        Button(entry).setActive(isAttached[size_t(entry)] &&
                                PlayerDate::mPlayLevel >= PlayerDate::firstLevelWithTasks);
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
    const bool isDailyDue = PlayerDate::mPlayLevel >= PlayerDate::firstLevelWithTasks &&
                            (hasDot(MenuEntry::Task) || hasDot(MenuEntry::SignIn));
    Root_Menu.get("Btn_Menu/Img_red").setActive(isDailyDue || hasDot(MenuEntry::Activity));
}

void HubMenu::OnClickRankBtn()
{
    if (isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        name.Show();
}

// --- the sheet

void HubMenu::Unfold()
{
    isOpenMenu = true;
    FitSheet();
    // It catches taps beside the sheet.
    Root_Menu.get("Btn_Bg").setActive(true);
    Root_Menu.get<Animator>("").play("Root_MenuAnim_1");
    HubWindows::Instance().Opened(Root_Menu);
}

void HubMenu::Fold()
{
    if (!std::exchange(isOpenMenu, false))
        return;
    Root_Menu.get("Btn_Bg").setActive(false);
    Root_Menu.get<Animator>("").play("Root_MenuAnim_Exit");
    HubWindows::Instance().Closed(Root_Menu);
}

// The sheet is as long as its buttons need.
void HubMenu::FitSheet() const
{
    Root_Menu.get(buttons + "Btn_Rank").setActive(PlayerDate::mName.empty());
    Object& sheet = Root_Menu.get("Menu_BG");
    Object& list = sheet.get("buttom");
    int shown = 0;
    for (size_t i = 0; i < list.childCount(); ++i)
        shown += list.child(i).isActiveSelf();

    const Grid& grid = list.get<Grid>("");
    const float margin = sheet.size().x - list.size().x;
    const float height = float(shown) * (grid.cell.y + grid.gap.y) - grid.gap.y;
    sheet.setSize({sheet.size().x, height + margin + grid.gap.y / 2});
}
