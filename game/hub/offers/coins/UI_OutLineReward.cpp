/*
 * Pays for the time the player was away. Shortly after the start a reward that is due is marked as
 * waiting, and JudgeOutline then turns the seconds into coins and opens the window. Either answer
 * pays, clears the debt and starts a new absence from now. While the game runs, a timer keeps
 * moving the start of the absence forward, but not as long as a reward is unpaid.
 */
#include "game/hub/offers/coins/UI_OutLineReward.h"

#include <algorithm>
#include <utility>

#include "engine/gui/Image.h"
#include "game/app/core/Utils.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/merge/common/pageHelpers.h"

// In seconds.
static constexpr int longestWithoutIncome = 300;
static constexpr int longestCounted = 14400;
static constexpr const char* videoFactor = "5";

static constexpr float showAfter = 0.7f;
// The sum stays a moment after its coins have arrived.
static constexpr float hideAfter = 0.5f;

// A game that is killed stores no farewell, and the time played must not count as time away.
static constexpr float presenceEvery = 60;
static constexpr float maskAlpha = 0.6f;

static std::string inWords(int seconds)
{
    const std::string hours = std::to_string(seconds / 3600);
    // The rest of the hour: 3900 seconds give 65 % 60 = 5 minutes beside 1 hour. With 7200 seconds
    // the minutes are 0 and the text names only the hours.
    const std::string minutes = std::to_string(seconds / 60 % 60);
    if (hours == "0")
        return localText("offline-minutes", {minutes});
    return localText(minutes == "0" ? "offline-hours" : "offline-hours-minutes", {hours, minutes});
}

UI_OutLineReward::UI_OutLineReward(GUI_CompoundPanel& hub)
    : CoinOffer(hub, "Root_OutLine",
                {.main = "main",
                 .sub = "offline_reward",
                 .type = "coin",
                 .name = videoFactor,
                 .idKey = "offline_reward_Synchronised_time",
                 .num = [this] { return timeCoins; }})
{
    OnButton("Btn_back", [this] { OnClickRecvBtn(); });
    OnButton("Btn_ad", [this] { PlayVideo(); });
    SetVideo(
        SdkType::Compound_OutLine, [this] { VideoSucceed(); }, &report);
    // JudgeOutline does nothing until this has run, so the window can't come up in the first
    // moments.
    Scheduler::get().after(
        showAfter, [this] { isWaiting = unpaidSeconds > 0; }, this);
    repeat(
        *this, [] { return presenceEvery; }, [this] { BeginAbsence(); });
}

// It greets the player as if it had stood there all the time.
void UI_OutLineReward::Move(bool isShow, Action done)
{
    if (!isShow)
        return OfferWindow::Move(isShow, std::move(done));
    // Sets the final look directly instead of playing the entrance of the base class, so done is
    // used only on leaving.
    ui_compoment.setScale(1);
    ui_compoment.get<Image>("Img_mask").setAlpha(maskAlpha);
}

int UI_OutLineReward::OutLineTime() const
{
    const int64_t seconds = Utils::GetNowTimeStampSeconds() - outlineTime;
    // Zero means no start of an absence is known. A clock that was set back gives a negative
    // number, which also counts as no absence. So 300 seconds give 0, 301 give 301, and 20000 are
    // cut to 14400.
    if (outlineTime == 0 || seconds <= longestWithoutIncome)
        return 0;
    return int(std::min<int64_t>(seconds, longestCounted));
}

void UI_OutLineReward::BeginAbsence()
{
    // An unpaid reward keeps the old time, otherwise the timer would overwrite within a minute the
    // absence that is still owed.
    if (unpaidSeconds == 0)
        outlineTime = Utils::GetNowTimeStampSeconds();
}

void UI_OutLineReward::JudgeOutline()
{
    // Taking the mark while testing it lets the window open once for each time it is set, however
    // often this is called.
    if (!std::exchange(isWaiting, false))
        return;
    // Grows evenly with the time: 1440 seconds give 7200 / 144 = 50, and the longest absence of
    // 14400 gives 500.
    const float influceFacotr = float(unpaidSeconds * 5) / 144;
    coins = UIStringCounter::GetCoinsByFormulaPurpose("1", float(PlayerDate::mPlayLevel), false,
                                                      FormulaPurpose::OutLineCoins, influceFacotr);
    timeCoins = CoinUnit::GetStringMultiply(coins, videoFactor);

    Write("Txt_time", localText("offline-line", {inWords(unpaidSeconds)}));
    WriteGain("Txt_coins", coins);
    WriteCoins("Btn_ad/Txt_desc", timeCoins);
    Write("Btn_ad/Img_mark/Txt_mark", std::string(videoFactor) + "X");
    report.Expose();
    SDKManager::ServiceEvent("Button_1_OfflineReward_OFF");
    Show();
}

void UI_OutLineReward::OnClickRecvBtn()
{
    PayFree(coins, "Img_coin", UseUp());
}

void UI_OutLineReward::VideoSucceed()
{
    PlayerDate::CountAd();
    Analyze::Instance().lixiannum += 1;
    PayForVideo(timeCoins, "Btn_ad", UseUp());
}

OfferWindow::Action UI_OutLineReward::UseUp()
{
    // Must be cleared before BeginAbsence, which would otherwise leave the old time in place and
    // let the same absence count again.
    unpaidSeconds = 0;
    BeginAbsence();
    // The debt is settled at once; only the hiding waits, first for the coins and then for the
    // pause.
    return [this] {
        Scheduler::get().after(
            hideAfter, [this] { Hide(); }, this);
    };
}
