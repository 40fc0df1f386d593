#pragma once

#include "game/app/Hook.h"
#include "game/ui/dialogs/PopupDialog.h"

// Asks before a new endless run, once it no longer pays the full reward. A yes spends a ticket and starts it.
class EndlessReminder
{
public:
    explicit EndlessReminder(UIBase& panel);

    void Show();

    static inline Hook<void()> TicketSpent;
    // The player has said no while the result of his last run was on the screen.
    static inline Hook<void()> DeclinedOverResult;

private:
    void OnClickSureBtn();
    void OnClickCancalBtn();
    void StartPanelStartEndLess();

    PopupDialog dialog;
};
