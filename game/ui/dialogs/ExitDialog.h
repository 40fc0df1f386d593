#pragma once

#include "game/app/Hook.h"
#include "game/ui/dialogs/PopupDialog.h"

// Asks whether to leave the game.
class ExitDialog
{
public:
    explicit ExitDialog(UIBase& panel);

    void Show();
    bool IsOpen() const { return dialog.IsOpen(); }

    // The player stays.
    static inline Hook<void()> Declined;

private:
    void Btn_BackGame();
    void Btn_Exit();

    PopupDialog dialog;
};
