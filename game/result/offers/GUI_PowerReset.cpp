/*
 * Offers an easier next battle on the hub in return for a video. OfferIfDue decides whether the
 * window opens, LossOffer handles its single answer, and the enter and exit steps keep HubWindows
 * informed.
 */
#include "game/result/offers/GUI_PowerReset.h"

#include "game/app/host/SdkType.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/ui/dialogs/HubWindows.h"

static const char* const ownName = "GUI_PowerReset";

GUI_PowerReset::GUI_PowerReset()
    : LossOffer(ownName, SdkType::PowerReset,
                {.main = "main",
                 .sub = "match",
                 .type = "stage_booster",
                 .name = "战力匹配",
                 .idKey = "match_Synchronised_time"})
{
}

void GUI_PowerReset::OfferIfDue()
{
    if (!PlayerDate::mIsShowPowerReset)
        return;
    // Stands before the MayMatch check, so it also runs when no window opens.
    PlayerDate::ChangeNormalModeFailedCountShowPowerReset(true);
    if (LevelIncreNumManager::Instance().MayMatch())
        ABUIManagerDepend::Instance().OpenUI<GUI_PowerReset>(ownName, false);
}

void GUI_PowerReset::OnEnter(const Paras& paras)
{
    LossOffer::OnEnter(paras);
    HubWindows::Instance().Opened(*resource);
}

// Pairs with OnEnter: each Opened needs its Closed with the same object.
void GUI_PowerReset::OnExit(const Paras& paras)
{
    LossOffer::OnExit(paras);
    HubWindows::Instance().Closed(*resource);
}

// LossOffer calls this after closing the window, so just the effect is left to apply.
void GUI_PowerReset::VideoSucceed()
{
    PlayBtnSound();
    LevelIncreNumManager::Instance().ChangePerEnt();
}
