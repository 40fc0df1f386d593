/*
 * Asks through a dialog before the super army video and reports through one shared offer. Showing
 * exposes the offer; a yes registers the click, closes the dialog at once and plays the video.
 */
#include "game/ui/dialogs/SuperSoldierPrompt.h"

#include "game/app/host/SdkType.h"

// Static, so it can be used without a prompt: BreakPrompt builds its handlers from it.
const VideoOffer SuperSoldierPrompt::offer{.main = "stage",
                                           .sub = "super_soilder",
                                           .type = "stage_booster",
                                           .name = "超级兵",
                                           .idKey = "super_soilder_Synchronised_time"};

SuperSoldierPrompt::SuperSoldierPrompt(UIBase& panel) : dialog(panel, "BuffAdPush")
{
    dialog.Answer("Bg/Btn_Show", [this] { OnClickBuffAdPushShowBtn(); });
    dialog.Answer("Bg/Btn_Close", [this] { dialog.Hide(); });
}

void SuperSoldierPrompt::Show()
{
    dialog.Show();
    offer.Expose();
}

void SuperSoldierPrompt::OnClickBuffAdPushShowBtn()
{
    offer.Click();
    dialog.HideAtOnce();
    SDKManager::PlayAds(SdkType::CreateSuperArmy);
}
