/*
 * Runs a result page with one prize: Begin draws it, pays its coins and offers a video, and the
 * page then waits for a button. Claim ends it with the plain coins, while a watched video pays the
 * rest of the Triple and opens the box before the whole amount flies. Both ways lead through
 * TakeCoins, which pays nothing itself, to panel.EndBack.
 */
#include "game/result/layouts/AwardLayout.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/TaskType.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SdkType.h"
#include "game/data/PlayerDate.h"
#include "game/modes/reward/ModeLogic_Reward.h"
#include "game/result/GUI_EndPanel.h"
#include "game/result/layouts/Triple.h"
#include "game/ui/InputArea.h"
#include "game/ui/showSprite.h"

static constexpr float opensIn = 1;

AwardLayout::AwardLayout(GUI_EndPanel& panel)
    : panel(panel), root(panel.resource->get("Award")),
      video(SdkType::End_VideoCoin, [this] { OnClickGameAwardVideo(); })
{
    for (const char* const button : {"Award/Succeed/Btn_Normal", "Award/Failed/Btn_Failed"})
        InputArea::AttachGUIOnClick(panel, button, [this] { Claim(); });
    InputArea::AttachGUIOnClick(panel, "Award/Succeed/Btn_Video", [this] { OnClickVideoBtn(); });
}

void AwardLayout::Begin(const BattleResult& result)
{
    const int combo = ModeLogic_Reward::Current()->Kills().Best();
    prize = RewardPrize::Draw(combo, PlayerDate::mPlayLevel);
    // Paid before any click, so the coins don't depend on how the page is left; Claim only shows
    // them.
    PlayerDate::ChangeCoinCount(std::to_string(prize.coins), true);
    TaskDeedDone(TaskType::eContinueWinGame, 1);
    video.Offer();

    root.setActive(true);
    root.get<Text>("Rank").setText(BattleResult::RankLine(BattleResult::DrawRank(result.monterDeadNum)));
    InitGameAwardPanel(combo);
}

void AwardLayout::InitGameAwardPanel(int combo)
{
    root.get("Succeed").setActive(prize.box.has_value());
    root.get("Failed").setActive(!prize.box);
    root.get<Text>("Combo/Count").setText(std::to_string(combo));
    Triple(prize.coins).Show(root.get("Succeed"));
    root.get<Animator>("Image").play("Normal_Idle");
    ShowBox("normal");
}

void AwardLayout::ShowBox(const char* look)
{
    // Box 2 with the look "open" becomes "awardbox2_open"; without a box the look doesn't matter.
    const std::string name =
        prize.box ? "awardbox" + std::to_string(*prize.box) + "_" + look : "awardbox_hide";
    showSprite(root.get<Image>("Image/Btn_CountAward"), name);
}

void AwardLayout::Claim()
{
    // A claim goes on only if it takes the offer back, so that it and the video don't both end the
    // page.
    if (!video.Withdraw())
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent(prize.box ? "EndReward_Normal" : "EndReward_Failed");
    TakeCoins(prize.coins, "Succeed/Btn_Normal");
}

void AwardLayout::OnClickVideoBtn()
{
    // Asked before Play, so that a tap without an offer isn't reported.
    if (video.IsOffered())
        SDKManager::ServiceEvent("EndReward_Video");
    video.Play();
}

void AwardLayout::OnClickGameAwardVideo()
{
    // The rest is paid at once, though the box opens a second later; leaving during the animation
    // costs no coins.
    Triple(prize.coins).PayRest();
    root.get<Animator>("Image").play("Anim");
    const auto open = [this] {
        ShowBox("open");
        GameAudio::PlayAudio("soure_kaixiangzi");
        TakeCoins(Triple(prize.coins).mEndVideoCoin(), "Image/Btn_CountAward/effshangguang");
    };
    CoroutineHelper::DelayRunByTime(opensIn, open, this);
}

void AwardLayout::TakeCoins(int64_t coins, const char* from)
{
    panel.FlyCoinsThen(coins, root.get(from).worldPosition(), [this] { panel.EndBack(); });
}
