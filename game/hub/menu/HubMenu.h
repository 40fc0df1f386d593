#pragma once

#include <array>
#include <functional>
#include <string>

#include "game/hub/menu/GiftCodeDialog.h"
#include "game/hub/menu/GroupDialog.h"
#include "game/hub/menu/NameDialog.h"
#include "game/hub/menu/SettingsDialog.h"

class GUI_CompoundPanel;

// The buttons whose windows belong to other parts of the game.
enum class MenuEntry
{
    Task,
    SignIn,
    Skin,
    Activity,
};

// The sheet below the menu button, and its own windows.
class HubMenu
{
public:
    explicit HubMenu(GUI_CompoundPanel& hub);

    // The hub opens: the sheet is folded, and has the buttons of the player's level.
    void Refresh();
    void Fold();
    GiftCodeDialog& GiftCodes() { return giftCodes; }

    // What a button does. The menu clicks, and stays open under the window. One without an action stays
    // hidden.
    void Attach(MenuEntry entry, std::function<void()> action);
    // The menu button's own dot follows.
    void SetRedDot(MenuEntry entry, bool isShown);

private:
    void Unfold();
    void FitSheet() const;
    void Bind(const std::string& path, std::function<void()> action);
    engine::Object& Button(MenuEntry entry) const;
    void UpdateMenuRedTips();
    void OnClickRankBtn();

    GUI_CompoundPanel& hub;
    engine::Object& Root_Menu;
    SettingsDialog settings;
    NameDialog name;
    GroupDialog group;
    GiftCodeDialog giftCodes;
    std::array<bool, 4> isAttached{};
    bool isOpenMenu = false;
};
