#pragma once

class GUI_CompoundPanel;
class NameDialog;
class SettingsDialog;

namespace engine {
class Animator;
class Object;
} // namespace engine

// The sheet below the menu button.
class HubMenu
{
public:
    HubMenu(GUI_CompoundPanel& hub, SettingsDialog& settings, NameDialog& name);

    void OpenMenu(bool isOpen);

private:
    engine::Animator& Anim_Menu;
    // Catches taps beside the sheet.
    engine::Object& Btn_Bg;
    bool isOpenMenu = false;
};
