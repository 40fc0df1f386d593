#include "game/ui/dormant/BreakPrompt.h"

#include "engine/anim/Tween.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/UIBase.h"
#include "game/ui/dialogs/SuperSoldierPrompt.h"

BreakPrompt::BreakPrompt(UIBase& panel) : dialog(panel, "30MinutesPush")
{
    dialog.Answer("Btn_Show", [] { SDKManager::PlayAds(SdkType::Hint_WaitPush); });
    dialog.Answer("Btn_Close", [this] { dialog.Hide(); });
    // Only the reward is reported, and under the super soldiers' name.
    const AdHandlers reported = SuperSoldierPrompt::offer.Handlers([this] { dialog.Hide(); });
    SDKManager::SetAdHandlers(SdkType::Hint_WaitPush, {.Succeed = reported.Succeed, .Start = {}, .Close = {}},
                              &panel);
}

void BreakPrompt::Show()
{
    dialog.Show();
    // The way out comes a little later.
    Object& close = dialog.object.get("Btn_Close");
    close.setScale(0);
    tween::scale(close, 1, 0.2f).delay(2.5f);
}
