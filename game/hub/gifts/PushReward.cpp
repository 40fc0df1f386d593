/*
 * Greets a player who came through a notification with coins that grow with the average card
 * level. Show uses up the waiting flag and fixes the amount; either button then pays it and closes
 * the window.
 */
#include "game/hub/gifts/PushReward.h"

#include <cmath>

#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

static constexpr float closeAfter = 0.8f;

PushReward::PushReward(GUI_CompoundPanel& hub)
    : hub(hub), dialog(hub, "Root_PushReward", {"Root_PushRewardAnim_1", "PushRewardExit"})
{
    dialog.OnButton("Btn_Get", [this] { OnClickPushGetBtn(); });
    // Closing pays as well: the coins can't be lost by the wrong button.
    dialog.OnButton("Btn_Close", [this] { OnClickPushGetBtn(); });
}

bool PushReward::IsWaiting()
{
    return PlayerDate::isPushEnterGame;
}

void PushReward::Show()
{
    // Cleared on showing, so that IsWaiting doesn't bring the window up again.
    PlayerDate::isPushEnterGame = false;
    // Level 1 gives 1,500 coins, level 10 gives 20,905. Kept in the field, so that the click pays
    // what was shown.
    coins = std::to_string(int(std::pow(ArmyLevels::GetCardAverageLevel(), 1.6) * 500 + 1000));
    dialog.Root().get<Text>("CoinCount").setText("+" + shortCoins(coins));
    dialog.Show();
}

void PushReward::OnClickPushGetBtn()
{
    dialog.TakeAnswer();
    hub.Counters().PlayCoinFly(coins, dialog.Root().get("Prop").worldPosition());
    CoroutineHelper::DelayRunByTime(
        closeAfter, [this] { dialog.Hide(); }, this);
}
