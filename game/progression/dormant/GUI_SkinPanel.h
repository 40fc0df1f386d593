#pragma once

#include <optional>

#include "game/progression/MenuWindow.h"
#include "game/progression/dormant/ChipPage.h"
#include "game/progression/dormant/SkinPage.h"

// The window of the skins and their chips. It opens on the tab on which it was left.
class GUI_SkinPanel : public MenuWindow
{
public:
    static constexpr const char* ownName = "GUI_SkinPanel";

    GUI_SkinPanel() : MenuWindow(ownName) {}

    void Init() override;
    void OnEnter(const Paras& paras) override;

private:
    // With the numbers that are stored.
    enum class Tab
    {
        Chips,
        Skins,
    };

    void Choose(Tab tab);
    void ShowSkiniList(Tab tab);

    std::optional<SkinPage> skins;
    std::optional<ChipPage> chips;
};
