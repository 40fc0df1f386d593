/*
 * Offers to skip a lost level for a video, and hands control back to whoever opened it through the
 * skipped callback.
 */
#include "game/result/offers/GUI_SkipPanel.h"

#include "game/app/HubDoor.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"

static const char* const ownName = "GUI_SkipPanel";

GUI_SkipPanel::GUI_SkipPanel()
    : LossOffer(ownName, SdkType::Skip_SkipLevel,
                {.main = "stage",
                 .sub = "skip",
                 .type = "stage_booster",
                 .name = "跳过关卡",
                 .idKey = "skip_Synchronised_time"})
{
}

void GUI_SkipPanel::Offer(std::function<void()> skipped)
{
    // If no window comes back, the callback is dropped and the caller gets no answer.
    if (auto* const panel = ABUIManagerDepend::Instance().OpenUI<GUI_SkipPanel>(ownName, false))
        panel->skipped = std::move(skipped);
}

void GUI_SkipPanel::VideoSucceed()
{
    PlayerDate::ChangeSkipPlayeLevel();
    LevelIncreNumManager::Instance().ChangePerEnt();
    HubDoor::Instance().IsOpenHeChen();
    // Runs last, since the callback may start the next battle, which has to find the changed
    // profile. Declining never calls it.
    skipped();
}

void GUI_SkipPanel::Declined()
{
    SDKManager::ServiceEvent("Skip_CloseBtn");
}
