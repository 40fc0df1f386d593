#pragma once

#include <functional>
#include <limits>
#include <set>
#include <string>
#include <vector>

#include "game/hub/dormant/GiftCodeDialog.h"
#include "game/hub/menu/GroupDialog.h"
#include "game/hub/menu/NameDialog.h"
#include "game/hub/menu/SettingsDialog.h"

class GUI_CompoundPanel;

// A button whose window belongs to another part of the game. The template has its picture and its text.
struct MenuEntry
{
    // Its object in "Root_Menu/Menu_BG/buttom".
    const char* button;
    // The menu clicks, and stays open under the window.
    std::function<void()> open;
    // It is there from this level of the player on.
    int firstLevel = 1;

    // Ready, but not in play.
    static constexpr int never = std::numeric_limits<int>::max();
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

    void Add(MenuEntry entry);
    // The menu button's own dot follows.
    void SetRedDot(const std::string& button, bool isShown);

private:
    void Unfold();
    void FitSheet() const;
    void Bind(const std::string& path, std::function<void()> action);
    engine::Object& Button(const std::string& name) const;
    void UpdateMenuRedTips();
    void OnClickRankBtn();

    GUI_CompoundPanel& hub;
    engine::Object& Root_Menu;
    SettingsDialog settings;
    NameDialog name;
    GroupDialog group;
    GiftCodeDialog giftCodes;
    std::vector<MenuEntry> entries;
    // The paths of all buttons that do something.
    std::set<std::string> bound;
    bool isOpenMenu = false;
};
