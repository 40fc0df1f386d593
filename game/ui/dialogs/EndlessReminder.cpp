/*
 * Carries out the yes and the no of the endless question. Yes tells TicketSpent if BeginRun
 * returns true, and starts the run either way. No hides the dialog, and over the result panel it
 * also tells DeclinedOverResult.
 */
#include "game/ui/dialogs/EndlessReminder.h"

#include "game/app/HubDoor.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/endless/EndlessTickets.h"

EndlessReminder::EndlessReminder(UIBase& panel) : dialog(panel, "Root_EndLess")
{
    dialog.Answer("Btn_Sure", [this] { OnClickSureBtn(); });
    dialog.Answer("Btn_Cancel", [this] { OnClickCancalBtn(); });
}

void EndlessReminder::Show()
{
    dialog.Show();
    SDKManager::ServiceEvent("Pattern_RriendlyReminder");
}

void EndlessReminder::OnClickSureBtn()
{
    SDKManager::ServiceEvent("Button_1_Endless_Play");
    if (EndlessTickets::BeginRun())
        TicketSpent();
    StartPanelStartEndLess();
}

void EndlessReminder::StartPanelStartEndLess()
{
    dialog.Hide();
    // The delayed call captures nothing, so it does not need this object to exist after the 0.6
    // seconds.
    CoroutineHelper::DelayRunByTime(0.6f, [] { HubDoor::Instance().StartInterimAnim({}); });
}

void EndlessReminder::OnClickCancalBtn()
{
    if (ABUIManagerDepend::Instance().CheckIsActive("GUI_EndPanel")) {
        DeclinedOverResult();
        dialog.HideAtOnce();
        return;
    }
    dialog.Hide();
}
