/*
 * A hub button opens a window that offers a video. Once the video is watched, the countdown starts
 * at 180 seconds, the double attack is switched on and a battle begins without a further click.
 * The stored seconds and the shown ones move together, one step a second, and the battle doesn't
 * wait for them.
 */
#include "game/hub/dormant/UI_NewNomalDoubleAttack.h"

#include <string>

#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SdkType.h"
#include "game/battle/ModeLogicManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/start/BattleStart.h"

static const std::string hubButton = "Root_Bottom/Buttom/Btn_NewNomal";

UI_NewNomalDoubleAttack::UI_NewNomalDoubleAttack(GUI_CompoundPanel& hub, BattleStart& start)
    : OfferWindow(hub, "Root_NewNomalDoubleAttack"), start(start),
      countdown({.clock = hub.resource->get(hubButton + "/Btn_NewNomalCountdown")})
{
    hub.OnButton(hubButton, [this] { OnClickNewNomalAttackBtn(); });
    OnButton("Btn_adRecv", [this] { PlayVideo(); });
    OnButton("Btn_back", [this] { ShowHideNewNomalDoubleAttack(false); });
    SetVideo(SdkType::Quick_DoubleAttack, [this] { Btn_NewNomalAttackVideoSucceed(); });

    if (newDoubleVideoInt != fullSeconds)
        newDouble_attackCallBreak();
}

void UI_NewNomalDoubleAttack::OnClickNewNomalAttackBtn()
{
    ShowHideNewNomalDoubleAttack(true);
}

void UI_NewNomalDoubleAttack::ShowHideNewNomalDoubleAttack(bool isShow)
{
    isShow ? Show() : Hide();
}

void UI_NewNomalDoubleAttack::Btn_NewNomalAttackVideoSucceed()
{
    newDouble_attackCallBreak();
    // Set before the start below, so that the battle it leads to can already find it.
    ModeLogicManager::Instance().Is_double_Attack = true;
    ShowHideNewNomalDoubleAttack(false);
    start.OnClickStartBtn();
}

void UI_NewNomalDoubleAttack::newDouble_attackCallBreak()
{
    newDoubleVideoInt = fullSeconds;
    countdown.Show(fullSeconds);
    // A countdown still running from an earlier video would otherwise take off a second second
    // each time.
    CoroutineHelper::StopEvent(secondsCall);
    secondsCall = CoroutineHelper::NewDelayRunByTime(
        1, fullSeconds, [this] { CountSecond(); }, this);
}

void UI_NewNomalDoubleAttack::CountSecond()
{
    const int left = newDoubleVideoInt - 1;
    // Zero is outside the stored range, so the end is stored as the full time: from 1, 0 is shown
    // and 180 stored.
    newDoubleVideoInt = left > 0 ? left : fullSeconds;
    countdown.Show(left);
}
