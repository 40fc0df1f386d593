/*
 * Reads the skin table, builds both pages over it in Init, and then shows one page at a time. The
 * open tab lives in the stored chosenTab, which ShowSkiniList writes and OnEnter reads.
 */
#include "game/progression/dormant/GUI_SkinPanel.h"

#include "game/app/saving/StoredInt.h"
#include "game/progression/dormant/SkinManager.h"

static StoredInt chosenTab("SkinBtnState", {.most = 1, .initial = 1});

void GUI_SkinPanel::Init()
{
    SkinManager::Instance().InfoSkinConfig();
    skins.emplace(*this, resource->get("BG/Skins"));
    chips.emplace(*this, resource->get("BG/Chips"));
    OnButton("BG/SkinBtn", [this] { Choose(Tab::Skins); });
    OnButton("BG/ChipBtn", [this] { Choose(Tab::Chips); });
    OnButton("BG/Btn_Close", [this] { Close(); });
}

void GUI_SkinPanel::OnEnter(const Paras& paras)
{
    MenuWindow::OnEnter(paras);
    // This goes past Choose, which would take the stored tab for the open one and fill nothing.
    ShowSkiniList(Tab(int(chosenTab)));
}

void GUI_SkinPanel::Choose(Tab tab)
{
    if (int(tab) != chosenTab)
        ShowSkiniList(tab);
}

void GUI_SkinPanel::ShowSkiniList(Tab tab)
{
    chosenTab = int(tab);
    const bool showsSkins = tab == Tab::Skins;
    resource->get("BG/Skins").setActive(showsSkins);
    resource->get("BG/Chips").setActive(!showsSkins);
    ShowTab(resource->get("BG/SkinBtn"), showsSkins);
    ShowTab(resource->get("BG/ChipBtn"), !showsSkins);
    // A page is filled as it comes into view, so chips combined on one tab show in the levels on
    // the other.
    if (showsSkins)
        skins->ShowSmallSkinBtn(0);
    else
        chips->ShowSkinChip();
}
