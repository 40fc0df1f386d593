#pragma once

#include "game/ui/dialogs/PopupDialog.h"

// Asks whether to leave the game. Whoever opens it pauses the battle, which goes on if the player stays.
class ExitDialog
{
public:
    explicit ExitDialog(UIBase& panel);

    void Show();
    bool IsOpen() const { return dialog.IsOpen(); }

private:
    void Btn_BackGame();
    void Btn_Exit();

    PopupDialog dialog;
};
