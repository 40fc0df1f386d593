/*
 * Runs the sheet under the menu button: it folds and unfolds it, sizes it to its visible buttons
 * and passes their taps on. Bind wires both the menu's own buttons and those that other parts
 * bring through Add, and notes their paths in `bound`. Refresh decides by the player's level which
 * added buttons are there, and FitSheet measures the result when the sheet next unfolds. The flag
 * isOpenMenu guards the taps and keeps the reports to HubWindows in pairs.
 */
#include "game/hub/menu/HubMenu.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Grid.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/isOnlineOrTell.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/dialogs/HubWindows.h"

static const std::string buttons = "Menu_BG/buttom/";

static bool isThere(const MenuEntry& entry)
{
    return PlayerDate::mPlayLevel >= entry.firstLevel;
}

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
    bound.insert(path);
    hub.OnButton("Root_Menu/" + path, [this, action = std::move(action)] {
        // The flag falls as soon as folding begins, so a tap on a sheet that is still moving away
        // does nothing.
        if (isOpenMenu)
            action();
    });
}

void HubMenu::Add(MenuEntry entry)
{
    // Bind gets a copy of the action, so it has to come before the entry is moved into the list.
    Bind(buttons + entry.button, entry.open);
    entries.push_back(std::move(entry));
}

Object& HubMenu::Button(const std::string& name) const
{
    return Root_Menu.get(buttons + name);
}

void HubMenu::Refresh()
{
    Fold();
    for (const MenuEntry& entry : entries)
        Button(entry.button).setActive(isThere(entry));
    UpdateMenuRedTips();
}

void HubMenu::SetRedDot(const std::string& button, bool isShown)
{
    // The dot is kept even on a button that the player's level still hides; it counts for the menu
    // button once a later Refresh finds the level reached.
    Button(button).get("Img_red").setActive(isShown);
    UpdateMenuRedTips();
}

void HubMenu::UpdateMenuRedTips()
{
    const auto calls = [this](const MenuEntry& entry) {
        // Without the level check, the menu button could call the player to a button that isn't on
        // the sheet.
        return isThere(entry) && Button(entry.button).get("Img_red").isActiveSelf();
    };
    Root_Menu.get("Btn_Menu/Img_red").setActive(std::ranges::any_of(entries, calls));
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
    // The level, the name or the entries may have changed since the last time, so the length is
    // measured at each unfolding.
    FitSheet();
    // It catches taps beside the sheet.
    Root_Menu.get("Btn_Bg").setActive(true);
    Root_Menu.get<Animator>("").play("Root_MenuAnim_1");
    HubWindows::Instance().Opened(Root_Menu);
}

void HubMenu::Fold()
{
    // Refresh folds without asking whether the sheet is open. When it is folded already, no exit
    // animation plays and HubWindows hears of no second closing.
    if (!std::exchange(isOpenMenu, false))
        return;
    Root_Menu.get("Btn_Bg").setActive(false);
    Root_Menu.get<Animator>("").play("Root_MenuAnim_Exit");
    HubWindows::Instance().Closed(Root_Menu);
}

// The sheet is as long as its buttons need.
void HubMenu::FitSheet() const
{
    // This button opens the name dialog, so it goes once the player has a name. The dialog calls
    // FitSheet after naming, which closes the gap.
    Root_Menu.get(buttons + "Btn_Rank").setActive(PlayerDate::mName.empty());
    Object& sheet = Root_Menu.get("Menu_BG");
    Object& list = sheet.get("buttom");
    int shown = 0;
    for (size_t i = 0; i < list.childCount(); ++i) {
        const Object& button = list.child(i);
        shown += button.isActiveSelf();
        if (button.isActiveSelf() && !bound.contains(buttons + button.name()))
            log::error("The menu shows " + button.name() + ", which does nothing");
    }

    const Grid& grid = list.get<Grid>("");
    const float margin = sheet.size().x - list.size().x;
    // There is one gap fewer than buttons: 5 buttons with cells of 100 and gaps of 20 need 5 * 120
    // - 20 = 580. The margin at the sides and half a gap are added below.
    const float height = float(shown) * (grid.cell.y + grid.gap.y) - grid.gap.y;
    sheet.setSize({sheet.size().x, height + margin + grid.gap.y / 2});
}
