/*
 * Turns a finished endless run into coins and a result screen. Begin has the mode settle the run,
 * wraps its coins in a Triple, offers the video, reports the run and fills the panel. From there
 * the plain button leads to Claim and a rewarded video to VideoSucceed. Both meet in TakeCoins,
 * which shows the coins and leaves through the panel's EndBack.
 */
#include "game/result/layouts/EndlessLayout.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/result/GUI_EndPanel.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"

static void report(const EndlessResult& run)
{
    PlayerDate::EndLess_EndGame();
    SDKManager::ServiceLevelEvent("Pattern_FailGames_", std::to_string(run.LastLevel));
    SDKManager::ServiceLevelEvent("Pattern_Gametimer_", std::to_string(PlayerDate::mEndLessOnceGameTime));
    PlayerDate::UpdateEndLessOnceGameTime(true);
}

EndlessLayout::EndlessLayout(GUI_EndPanel& panel)
    : panel(panel), video(SdkType::video_jieshuMenPiao, [this] { VideoSucceed(); })
{
    InputArea::AttachGUIOnClick(panel, "EndLess/Btn_Normal", [this] { Claim(); });
    InputArea::AttachGUIOnClick(panel, "EndLess/Btn_Video", [this] { video.Play(); });
}

void EndlessLayout::Begin(const BattleResult&)
{
    const EndlessResult& run = ModeLogic_endless::Current()->Settle();
    pay = Triple(run.coins);
    video.Offer();
    report(run);

    Object& root = panel.resource->get("EndLess");
    root.setActive(true);
    root.get<Text>("Name/Text").setKey(run.isDecadeWon ? "run-goes-on" : "run-over");
    root.get<Text>("Txt_Level").setText(localText("run-reached", {std::to_string(run.LastLevel)}));
    root.get("Title").setActive(run.isNewBest);
    root.get<Text>("Image (8)/Text").setText(BattleResult::RankLine(BattleResult::DrawRank(run.LastLevel)));
    pay.Show(root);
    UpdateEndLessAwardItemShow(run);
}

void EndlessLayout::UpdateEndLessAwardItemShow(const EndlessResult& run) const
{
    const Object& rows = panel.resource->get("EndLess/AwardList/Content");
    // The level that ended the run has no row. With LastLevel 12 and three amounts, firstLevel is
    // 9 and the rows read 9, 10 and 11.
    const int firstLevel = run.LastLevel - int(run.amounts.size());
    for (size_t i = 0; i < rows.childCount(); ++i) {
        Object& row = rows.child(i);
        // The resource fixes the number of rows, so spare ones are hidden here and skipped below
        // before amounts is indexed past its end.
        row.setActive(i < run.amounts.size());
        if (!row.isActiveSelf())
            continue;
        row.get<Text>("Level").setText(localText("run-banner", {std::to_string(firstLevel + int(i))}));
        row.get<Text>("Count").setText(localText("run-coins", {shortCoins(run.amounts[i])}));
    }
}

void EndlessLayout::Claim()
{
    // Leaves before the sound, the events and the coins if the offer can no longer be withdrawn.
    if (!video.Withdraw())
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Return");
    TakeCoins(pay.mEndAwardCoin());
    if (pay.mEndAwardCoin() > 0)
        BattleResult::ReportClaim(pay.mEndAwardCoin());
}

void EndlessLayout::VideoSucceed()
{
    UIBase::PlayBtnSound();
    // Books just the part that the video adds: for a run of 100 coins that is 200, while TakeCoins
    // below shows the full 300.
    pay.PayRest();
    PlayerDate::CountAd();
    SDKManager::ServiceEvent("Pattern_EndLess3");
    GameAudio::PlayAtCamera("soure_daliangjinbi");
    TakeCoins(pay.mEndVideoCoin());
}

void EndlessLayout::TakeCoins(int64_t coins)
{
    // A run without coins gets no hint, but it must still reach FlyCoinsThen, because EndBack
    // hangs on that call.
    if (coins > 0)
        GUI_HintPanel::Open().ShowHint(localText("coins-gained", {shortCoins(coins)}),
                                       HintAnimType::eBoxCoinTips);
    panel.FlyCoinsThen(coins, vec3(0), [this] { panel.EndBack(); });
}
