#pragma once

#include "game/progression/MenuWindow.h"

// Three links that the host names, opened in the player's browser.
class GUI_Activity : public MenuWindow
{
public:
    static constexpr const char* ownName = "GUI_Activity";

    GUI_Activity() : MenuWindow(ownName) {}

    void Init() override;
};
