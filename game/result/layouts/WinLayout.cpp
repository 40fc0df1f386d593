/*
 * Takes a won battle's result from opening boxes to one question and then to the way out. Begin
 * rolls the boxes into contents and pays the first keys, while Run opens boxes for a player who
 * stays idle. Claim moves the stage from Opening to Asking and shows either the double or the
 * wheel. Each answer passes TakeAnswer, which sets Paid, and then schedules the return with
 * LeaveAfter.
 */
#include "game/result/layouts/WinLayout.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/BattleCoins.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/result/GUI_EndPanel.h"
#include "game/ui/InputArea.h"

using Worth = EndBoxes::Worth;

// Whoever opens nothing for so long gets the first boxes.
static constexpr float mMaxWaitTime = 8;
static constexpr int wheelEvery = 5;
static constexpr float leavesAfter = 1;
// The wheel's own confirmation: the second spin is over, its coins have flown.
static constexpr float confirmedAfter = 5;
static constexpr float coinsFlyFor = 1.2f;

// True for levels 1, 6, 11 and so on: for 6, (6 - 1) % 5 is 0.
static bool followsWheelLevel(int level)
{
    return (level - 1) % wheelEvery == 0;
}

// The callback given to boxes uses keyOffer, which is built after it, so it must not run before
// construction is done.
WinLayout::WinLayout(GUI_EndPanel& panel)
    : panel(panel), boxes(panel, "Succeed", [this] { keyOffer.Offer(); }),
      keyOffer(panel, [this] { AddKeys(); }),
      doubleAward(panel,
                  {.Decline = [this] { OnClickDoubleNormalBtn(); }, .Take = [this] { EndBoxDouble(); }}),
      wheel(panel, {.Decline = [this] { DeclineWheel(); },
                    .Take = [this](const Turntable::Prize& prize) { TakeWheel(prize); },
                    .Confirm = [this] { ConfirmWheel(); }})
{
    InputArea::AttachGUIOnClick(panel, "Succeed/Btn_Normal", [this] { Claim(); });
}

void WinLayout::Begin(const BattleResult& result)
{
    stage = Stage::Opening;
    Is_endvideo = false;
    mCurWaitTime = 0;
    // Before a box raises the levels with which it was fought.
    result.ReportNormalBattle();
    contents.emplace(EndBoxes::Roll(PlayerDate::mPlayLevel), panel.mEndBaseCoinCount());
    // Pays for the first set of keys before a box is open. AddKeys does the same for the set that
    // a video brings.
    contents->Claim(KeyBoxes::mMaxKeyCount);

    Object& root = panel.resource->get("Succeed");
    root.setActive(true);
    root.get<Text>("Text").setText(BattleResult::RankLine(result.DrawRank()));
    root.get<Text>("Txt_Time/Value").setText(Global::FormatIntToStringDate(result.mGameTime));
    root.get<Text>("Txt_Harm/Value").setText(std::to_string(result.harmEnd));
    // Has to come before the boxes start, since their callback calls Offer on it.
    keyOffer.Reset();
    boxes.OnEnterBoxItem(*contents);
}

void WinLayout::Run(float SecTime)
{
    boxes.Run(SecTime);
    // Counts from Begin, and taps don't restart it. IsUntouched alone keeps AutoGetBox away from a
    // player who has begun.
    mCurWaitTime += SecTime;
    if (mCurWaitTime >= mMaxWaitTime && boxes.IsUntouched())
        boxes.AutoGetBox();
}

void WinLayout::AddKeys()
{
    Is_endvideo = true;
    contents->Claim(KeyBoxes::mMaxKeyCount);
    boxes.ResetKeyMaxCount();
    SDKManager::ServiceEvent("End_AddKey");
}

void WinLayout::Claim()
{
    // Refused while a key is left, and after the first claim until Begin sets Opening again.
    if (stage != Stage::Opening || boxes.HasKey())
        return;
    UIBase::PlayBtnSound();
    // Must be set before the choice below: where nothing may be doubled, OnClickDoubleNormalBtn
    // runs at once, and TakeAnswer accepts no stage but Asking.
    stage = Stage::Asking;
    boxes.Lock();
    keyOffer.Withdraw();

    const int64_t mLotterCoinCount = contents->GetAllCoins();
    // Boxes without coins give the wheel nothing to work with, so they take the way of the double
    // even on a wheel level.
    if (!followsWheelLevel(PlayerDate::GetCurLevel()) || mLotterCoinCount == 0)
        return contents->MayDouble() ? doubleAward.Show(*contents) : OnClickDoubleNormalBtn();
    panel.resource->get("Succeed").setActive(false);
    wheel.Start(mLotterCoinCount);
}

bool WinLayout::TakeAnswer()
{
    // The stage becomes Paid even when the result is false, so call this for an actual answer and
    // not as a mere test.
    return std::exchange(stage, Stage::Paid) == Stage::Asking;
}

void WinLayout::LeaveAfter(float seconds, int64_t coins)
{
    CoroutineHelper::DelayRunByTime(
        seconds, [this, coins] { panel.EndBack(coins); }, this);
}

// --- the double

void WinLayout::OnClickDoubleNormalBtn()
{
    if (!TakeAnswer())
        return;
    LeaveAfter(leavesAfter, contents->GetAllCoins());
    // On the levels of the wheel it reports for itself.
    if (!followsWheelLevel(PlayerDate::mPlayLevel))
        contents->ReportCoins(Worth::Plain, KeyVideos());
}

void WinLayout::EndBoxDouble()
{
    if (!TakeAnswer())
        return;
    contents->ClaimDoubled();
    LeaveAfter(leavesAfter, contents->GetAllCoins(Worth::Doubled));
    boxes.ShowDoubled();
    // The extra 1 is the video of the double itself, so a player who also watched one for keys is
    // reported with 2.
    contents->ReportCoins(Worth::Doubled, KeyVideos() + 1);
    SDKManager::ServiceEvent("End_DoubleBoxAward");
}

// --- the wheel

void WinLayout::DeclineWheel()
{
    if (!TakeAnswer())
        return;
    LeaveAfter(leavesAfter, contents->GetAllCoins());
    contents->ReportCoins(Worth::Plain, 0);
}

void WinLayout::TakeWheel(const Turntable::Prize& prize)
{
    if (!TakeAnswer())
        return;
    // Books the prize alone, because the boxes were paid with their keys. With 300 from boxes and
    // a prize of 200, 200 are booked and 500 go to EndBack.
    PlayerDate::ChangeCoinCount(std::to_string(prize.GetLotterCoinCoint()), true);
    LeaveAfter(leavesAfter, contents->GetAllCoins() + prize.GetLotterCoinCoint());
    SDKManager::ServiceEvent("End_Lottery");
    Analyze::Instance().gainCoinEvent("coin", "stage", "stage_end_lottery", "ad",
                                      std::to_string(KeyVideos() + 1), std::to_string(prize.Nominal()));
}

// One more spin, which multiplies the battle's own pay.
void WinLayout::ConfirmWheel()
{
    if (!TakeAnswer())
        return;
    const int textNum = wheel.SpinAgain();
    // Widened before multiplying: a pay of 1,500,000,000 times 3 would not fit into an int.
    PlayerDate::ChangeCoinCount(std::to_string(int64_t(panel.mEndBaseCoinCount()) * textNum), true);
    PlayerDate::ChangePlayGameCount(false);
    // The panel leaves after 5 + 1.2 = 6.2 seconds: showCoins hides the wheel at 5, and the rest
    // is left for the flight.
    LeaveAfter(confirmedAfter + coinsFlyFor, contents->GetAllCoins());
    const auto showCoins = [this] {
        wheel.Hide();
        GUI_GamePanel::Get()->PlayCoinFly(BattleCoins::mEndBoxCoinCount(PlayerDate::mPlayLevel), vec3(0));
    };
    CoroutineHelper::DelayRunByTime(confirmedAfter, showCoins, this);
}
