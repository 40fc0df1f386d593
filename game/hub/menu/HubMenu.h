#pragma once

#include <array>
#include <functional>
#include <string>

class GUI_CompoundPanel;
class NameDialog;
class SettingsDialog;

namespace engine {
class Animator;
class Object;
} // namespace engine

// The buttons whose windows belong to other parts of the game.
enum class MenuEntry
{
    Task,
    SignIn,
    Skin,
    Activity,
};

// The sheet below the menu button.
class HubMenu
{
public:
    HubMenu(GUI_CompoundPanel& hub, SettingsDialog& settings, NameDialog& name);

    void OpenMenu(bool isOpen);
    // The hub opens: the sheet is folded and has the buttons of the player's level.
    void Refresh();

    // What a button does. The menu has clicked and folded by then. One without an action stays hidden.
    void Attach(MenuEntry entry, std::function<void()> action);
    // The menu button's own dot follows.
    void SetRedDot(MenuEntry entry, bool isShown);

private:
    void Bind(const std::string& path, std::function<void()> action);
    engine::Object& Button(MenuEntry entry) const;
    void UpdateMenuRedTips();

    GUI_CompoundPanel& hub;
    std::array<bool, 4> isAttached{};
    engine::Animator& Anim_Menu;
    // Catches taps beside the sheet.
    engine::Object& Btn_Bg;
    bool isOpenMenu = false;
};
