#include "game/ui/dialogs/ExitDialog.h"

#include "engine/platform/Application.h"
#include "game/app/Hooks.h"
#include "game/app/panels/ABUIManagerDepend.h"

ExitDialog::ExitDialog(UIBase& panel) : dialog(panel, "Exit_Game")
{
    dialog.Answer("BG/Btn_BackGame", [this] { Btn_BackGame(); });
    dialog.Answer("BG/Btn_Exit", [this] { Btn_Exit(); });
}

void ExitDialog::Show()
{
    if (!dialog.IsOpen())
        dialog.Show();
}

void ExitDialog::Btn_BackGame()
{
    dialog.Hide();
    const Hooks& hooks = Hooks::get();
    hooks.battle.ResumeGame();

    // The back key had shrunk the parcel button, which only a free hub shows.
    const bool isHubCovered = hooks.merge.CompositeIsShow() || hooks.hub.IsShopOpen();
    if (ABUIManagerDepend::Instance().CheckIsActive("GUI_CompoundPanel") && !isHubCovered)
        hooks.hub.ShowHideExpress();
}

void ExitDialog::Btn_Exit()
{
    Application::get().quit();
}
