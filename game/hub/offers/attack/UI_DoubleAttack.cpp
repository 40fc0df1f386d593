/*
 * Opens from a hub button, plays a video, and on its reward sets the next battle up as a double
 * attack start. Opening and closing go through one method, which also refreshes the countdown. The
 * time left is asked from DoubleAttack on each refresh and not kept here.
 */
#include "game/hub/offers/attack/UI_DoubleAttack.h"

#include "engine/gui/controls/Button.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/army/DoubleAttack.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"

static const char* const hubButton = "Root_Bottom/Buttom/Btn_Attack";
static const VideoOffer report{.main = "main",
                               .sub = "double_soilder",
                               .type = "stage_booster",
                               .name = "双倍攻击",
                               .idKey = "double_soilder_Synchronised_time"};

static AttackCountdown::Faces facesOf(Object& button)
{
    return {.clock = button.get("Btn_AttackCountdown"),
            .running = {&button.get("Img_line"), &button.get("Image")},
            .label = &button.get("Text")};
}

UI_DoubleAttack::UI_DoubleAttack(GUI_CompoundPanel& hub)
    : OfferWindow(hub, "Root_DoubleAttack"), countdown(facesOf(hub.resource->get(hubButton))),
      Btn_adDoubleAttack(Root_scale.get<Button>("Btn_adRecv"))
{
    hub.OnButton(hubButton, [this] { OnClickAttackBtn(); });
    OnButton("Btn_adRecv", [this] { PlayVideo(); });
    OnButton("Btn_back", [this] { ShowHideDoubleAttack(false); });
    SetVideo(
        SdkType::video_attack, [this] { Btn_AttackVideoSucceed(); }, &report);
}

void UI_DoubleAttack::OnClickAttackBtn()
{
    ShowHideDoubleAttack(true);
    report.Expose();
}

void UI_DoubleAttack::ShowHideDoubleAttack(bool isShow)
{
    isShow ? Show() : Hide();
    UpdateAttackCountdown_txt();
}

void UI_DoubleAttack::UpdateAttackCountdown_txt()
{
    countdown.Show(DoubleAttack::SecondsLeft());
    // The clock above is refreshed even while the window is closed. The video button stays locked
    // while a boost runs, so no second video can be started on top of it.
    if (IsAsking())
        Btn_adDoubleAttack.setInteractable(!DoubleAttack::IsOn());
}

void UI_DoubleAttack::Btn_AttackVideoSucceed()
{
    DoubleAttack::Double_attackCallBreak();
    ModeLogicManager::Instance().Is_double_Attack = true;
    PlayerDate::mCurGameType = StartKind::DoubleAttack;
    SDKManager::ServiceEvent("Btn_DoubleAttack");
    // Closing comes last, because it refreshes the countdown and should read the time left after
    // the calls above.
    ShowHideDoubleAttack(false);
}
