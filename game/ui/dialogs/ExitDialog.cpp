/*
 * Wires two buttons: one closes the dialog and tells Declined, the other quits the application.
 */
#include "game/ui/dialogs/ExitDialog.h"

#include "engine/platform/Application.h"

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
    // Hidden first, so that IsOpen() is already false when Declined runs.
    dialog.Hide();
    Declined();
}

void ExitDialog::Btn_Exit()
{
    Application::get().quit();
}
