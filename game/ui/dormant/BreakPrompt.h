#pragma once

#include "game/ui/dialogs/PopupDialog.h"

// Offers a video as a break after half an hour of play.
class BreakPrompt
{
public:
    explicit BreakPrompt(UIBase& panel);

    void Show();

private:
    PopupDialog dialog;
};
