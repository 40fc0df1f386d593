/*
 * Gives coins once a day, with the day taken from the network, so both opening and claiming need a
 * connection. A claim plays the opening animation first, and SendCoin then counts the gift and
 * pays it. The stored count of today decides the button's dot and the look of the window, so
 * nothing else has to remember the state.
 */
#include "game/hub/gifts/DailyGift.h"

#include <cmath>

#include "engine/anim/Animator.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/isOnlineOrTell.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/saving/DailyCount.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

static const DailyCount takenGifts("dailyGiftTaken", "dailyGiftDay", "dailyGiftMonth");

static constexpr float openingSeconds = 1;
static constexpr float closeAfter = 1;
static constexpr float lookEvery = 1;

DailyGift::DailyGift(GUI_CompoundPanel& hub) : hub(hub), dialog(hub, "Root_DailyGift")
{
    hub.OnButton("Btn_DailyGift", [this] { Show(); });
    dialog.OnButton("Btn_Get", [this] { Claim(); });
    dialog.CloseWith("Btn_Close");
}

std::string DailyGift::DailyGiftCoinCount()
{
    // Grows faster than the level: an average of 1 gives 1,700 coins, and 10 gives 45,167. The
    // fraction is cut off.
    return std::to_string(int(std::pow(ArmyLevels::GetCardAverageLevel(), 1.8) * 700 + 1000));
}

bool DailyGift::IsDailyGiftTaken()
{
    return takenGifts.Today() > 0;
}

void DailyGift::Run(float SecTime)
{
    // Run comes each tick, but the date is looked at about once a second.
    untilNextLook -= SecTime;
    if (untilNextLook > 0)
        return;
    untilNextLook = lookEvery;
    // Without network time the date is unknown, and the dot stays off.
    hub.resource->get("Btn_DailyGift/Img_red").setActive(!Global::CheckServerTime() && !IsDailyGiftTaken());
}

void DailyGift::Show()
{
    if (!isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        return;
    const std::string amount = shortCoins(DailyGiftCoinCount());
    dialog.Root().get<Text>("Caption").setText(localText("gift-caption", {amount}));
    dialog.Show();
    ShowState();
}

void DailyGift::ShowState() const
{
    const bool isTaken = IsDailyGiftTaken();
    dialog.Root().get<Animator>("Gift").play(isTaken ? "Taken" : "Waiting");
    dialog.Root().get("Btn_Get").setActive(!isTaken);
    dialog.Root().get("Taken").setActive(isTaken);
}

void DailyGift::Claim()
{
    if (!isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        return;
    dialog.TakeAnswer();
    dialog.Root().get<Animator>("Gift").play("Opening");
    // The coins leave after one second and the window closes after two. Nothing is counted before
    // SendCoin, so a claim broken off during the animation leaves the gift untaken.
    CoroutineHelper::DelayRunByTime(
        openingSeconds, [this] { SendCoin(); }, this);
    CoroutineHelper::DelayRunByTime(
        openingSeconds + closeAfter, [this] { dialog.Hide(); }, this);
}

void DailyGift::SendCoin()
{
    // Both are asked again, as a second has passed since the click: the connection may be gone, or
    // the gift already taken. The window then returns to its true state.
    if (!isOnlineOrTell(TipsType::Tips_ClickSignInBtn) || IsDailyGiftTaken())
        return ShowState();
    const std::string coins = DailyGiftCoinCount();
    // Counted before the coins fly, so that a further SendCoin is turned away above.
    takenGifts.Add();
    hub.Counters().PlayCoinFly(coins, dialog.Root().get("Gift").worldPosition());
    Analyze::Instance().gainCoinEvent("coin", "daily_gift", "daily_gift", "daily_gift", "0", coins);
    // Lets the next Run update the dot without waiting out the second.
    untilNextLook = 0;
    ShowState();
}
