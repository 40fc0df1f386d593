#include "game/result/layouts/EndlessLayout.h"

#include "engine/gui/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/result/GUI_EndPanel.h"
#include "game/result/coinShow.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"

static constexpr int videoFactor = 3;
static constexpr float claimFollowsAfter = 1;
static constexpr float claimGrows = 0.5f;

static std::string text(const char* key, const std::string& value)
{
    return LocalizationManager::Instance().GetValue(key, {value});
}

static void report(const EndlessResult& run)
{
    PlayerDate::EndLess_EndGame();
    SDKManager::ServiceLevelEvent("Pattern_FailGames_", std::to_string(run.LastLevel));
    SDKManager::ServiceLevelEvent("Pattern_Gametimer_", std::to_string(PlayerDate::mEndLessOnceGameTime));
    PlayerDate::UpdateEndLessOnceGameTime(true);
}

EndlessLayout::EndlessLayout(GUI_EndPanel& panel) : panel(panel)
{
    InputArea::AttachGUIOnClick(panel, "EndLess/Btn_Normal", [this] { Claim(); });
    InputArea::AttachGUIOnClick(panel, "EndLess/Btn_Video", [this] { OnClickAdContinueBtn(); });
}

void EndlessLayout::Show(const BattleResult&)
{
    const EndlessResult& run = ModeLogic_endless::Current()->Settle();
    isGetAward = false;
    mEndAwardCoin = run.coins;
    report(run);

    Object& root = panel.resource->get("EndLess");
    root.setActive(true);
    root.get<Text>("Name/Text").setKey(run.isDecadeWon ? "run-goes-on" : "run-over");
    root.get<Text>("Txt_Level").setText(text("run-reached", std::to_string(run.LastLevel)));
    root.get("Title").setActive(run.isNewBest);
    root.get<Text>("Image (8)/Text").setText(BattleResult::RankLine(BattleResult::DrawRank(run.LastLevel)));
    root.get<Text>("Btn_Normal/CoinCount").setText(shortCoins(mEndAwardCoin));
    root.get<Text>("Btn_Video/CoinCount").setText(shortCoins(mEndAwardCoin * videoFactor));

    // Alone, the plain button stands in the middle.
    Object& video = root.get("Btn_Video");
    video.setActive(mEndAwardCoin > 0);
    Object& claim = root.get("Btn_Normal");
    claim.setPosition(video.position() * vec3(video.isActiveSelf() ? -1 : 0, 1, 1));
    claim.setScale(0);
    tween::scale(claim, 1, claimGrows).ease(Ease::OutBack).delay(claimFollowsAfter);
    UpdateEndLessAwardItemShow(run);
}

void EndlessLayout::UpdateEndLessAwardItemShow(const EndlessResult& run) const
{
    const Object& rows = panel.resource->get("EndLess/AwardList/Content");
    const int firstLevel = run.LastLevel - int(run.amounts.size());
    for (size_t i = 0; i < rows.childCount(); ++i) {
        Object& row = rows.child(i);
        row.setActive(i < run.amounts.size());
        if (!row.isActiveSelf())
            continue;
        row.get<Text>("Level").setText(text("run-banner", std::to_string(firstLevel + int(i))));
        row.get<Text>("Count").setText(text("run-coins", shortCoins(run.amounts[i])));
    }
}

void EndlessLayout::Claim()
{
    if (std::exchange(isGetAward, true))
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Return");
    TakeCoins(mEndAwardCoin);
}

void EndlessLayout::OnClickAdContinueBtn()
{
    if (isGetAward)
        return;
    const auto succeed = [this] {
        if (std::exchange(isGetAward, true))
            return;
        PlayerDate::ChangeCoinCount(std::to_string(mEndAwardCoin * (videoFactor - 1)), true);
        PlayerDate::CountAd();
        SDKManager::ServiceEvent("Pattern_EndLess3");
        GameAudio::PlayAtCamera("soure_daliangjinbi");
        TakeCoins(mEndAwardCoin * videoFactor);
    };
    UIBase::PlayBtnSound();
    SDKManager::SetAdHandlers(SdkType::video_jieshuMenPiao, {.Succeed = succeed, .Start = {}, .Close = {}});
    SDKManager::PlayAds(SdkType::video_jieshuMenPiao);
}

void EndlessLayout::TakeCoins(int64_t coins)
{
    if (coins > 0)
        GUI_HintPanel::Open().ShowHint(text("coins-gained", shortCoins(coins)), HintAnimType::eBoxCoinTips);
    panel.FlyCoinsThen(coins, vec3(0), [this] { panel.EndBack(); });
}
