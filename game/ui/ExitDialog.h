#pragma once

#include "game/ui/PopupDialog.h"

// Asks whether to leave the game. A battle that it interrupted goes on if the player stays.
class ExitDialog
{
public:
    explicit ExitDialog(UIBase& panel);

    void Show();

private:
    void Btn_BackGame();
    void Btn_Exit();

    PopupDialog dialog;
};
