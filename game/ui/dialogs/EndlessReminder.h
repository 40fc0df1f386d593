#pragma once

#include "game/ui/dialogs/PopupDialog.h"

// Asks before a new endless run, once it no longer pays the full reward. A yes spends a ticket and starts it.
class EndlessReminder
{
public:
    explicit EndlessReminder(UIBase& panel);

    void Show();

private:
    void OnClickSureBtn();
    void OnClickCancalBtn();
    void StartPanelStartEndLess();

    PopupDialog dialog;
};
