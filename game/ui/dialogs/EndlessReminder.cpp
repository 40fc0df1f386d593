#include "game/ui/dialogs/EndlessReminder.h"

#include "game/app/Hooks.h"
#include "game/app/HubDoor.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/data/endless/EndlessTickets.h"

EndlessReminder::EndlessReminder(UIBase& panel) : dialog(panel, "Root_EndLess")
{
    dialog.Answer("Btn_Sure", [this] { OnClickSureBtn(); });
    dialog.Answer("Btn_Cancel", [this] { OnClickCancalBtn(); });
}

void EndlessReminder::Show()
{
    if (PlayerDate::mPlayEndLessCount == PlayerDate::mMaxPlayEndLessCount)
        PlayerDate::ChangePlayEndLessCount();
    dialog.Show();
    SDKManager::ServiceEvent("Pattern_RriendlyReminder");
}

void EndlessReminder::OnClickSureBtn()
{
    SDKManager::ServiceEvent("Button_1_Endless_Play");
    PlayerDate::mIsEndLessGameOver = EndlessTickets::BeginRun();
    if (PlayerDate::mIsEndLessGameOver)
        Hooks::get().hub.ShowTicketUse();
    StartPanelStartEndLess();
}

void EndlessReminder::StartPanelStartEndLess()
{
    dialog.Hide();
    CoroutineHelper::DelayRunByTime(0.6f, [] {
        ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
        Hooks::get().tutorial.ShowTutorial(false);
        HubDoor::Instance().StartInterimAnim();
    });
}

void EndlessReminder::OnClickCancalBtn()
{
    if (ABUIManagerDepend::Instance().CheckIsActive("GUI_EndPanel")) {
        Hooks::get().result.OnClickNormalBtn();
        dialog.HideAtOnce();
        return;
    }
    Hooks::get().hub.SetIsEndlessGame(true);
    dialog.Hide();
}
