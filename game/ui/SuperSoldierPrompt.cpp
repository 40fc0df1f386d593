/*
 * Puts a dialog in front of the super army video and reports each stage of it. Showing the dialog
 * reports the exposure; a yes stores a fresh moment, reports the click, closes the dialog and
 * plays the video. The handlers set in the constructor report its start and close, and on success
 * have the HUD create the army.
 */
#include "game/ui/SuperSoldierPrompt.h"

#include "game/app/Hooks.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"

// All reports about one video carry the moment at which it was asked for.
static const char* const videoKey = "super_soilder_Synchronised_time";

// The event is a pointer to a member function, so one set of arguments serves start, close and
// click.
static void report(auto event)
{
    (Analyze::Instance().*event)("stage", "super_soilder", "stage_booster", "超级兵", "1",
                                 Settings::get().getText(videoKey));
}

SuperSoldierPrompt::SuperSoldierPrompt(UIBase& panel) : dialog(panel, "BuffAdPush")
{
    dialog.Answer("Bg/Btn_Show", [this] { OnClickBuffAdPushShowBtn(); });
    dialog.Answer("Bg/Btn_Close", [this] { dialog.Hide(); });

    SDKManager::SetAdHandlers(SdkType::CreateSuperArmy,
                              {.Succeed = [] { Hooks::get().hud.CreateSuperArmy(); },
                               .Start = [] { report(&Analyze::playVideoEvent); },
                               .Close = [] { report(&Analyze::closeVideoEvent); }});
}

void SuperSoldierPrompt::Show()
{
    dialog.Show();
    Analyze::Instance().exposeVideoEvent("stage", "super_soilder", "stage_booster", "超级兵", "1");
}

void SuperSoldierPrompt::OnClickBuffAdPushShowBtn()
{
    // Stored before the click is reported, because report() reads the moment back from the
    // settings.
    Settings::get().set(videoKey, std::to_string(SDKManager::Synchronised_time));
    report(&Analyze::clickVideoEvent);
    dialog.HideAtOnce();
    SDKManager::PlayAds(SdkType::CreateSuperArmy);
}
