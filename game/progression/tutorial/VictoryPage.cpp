/*
 * Runs the end page of the first battle, from the result to the return to the hub. Step5 keeps the
 * result, rolls the boxes and shows the page; Run then drives the boxes until they call ShowClaim,
 * which brings up the claim button. The tap on it stores the reward and the next step at once.
 * After that, two chained delays play the leaving: EndBack leaves the battle and ExitStep5 hands
 * over to the hub.
 */
#include "game/progression/tutorial/VictoryPage.h"

#include "engine/anim/Animator.h"
#include "engine/anim/Tween.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/HubDoor.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/progression/tutorial/TutorialManager.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"

// What a box of coins holds once.
static constexpr int mEndBaseCoinCount = 50;
// Shown after a win only; a lost battle gets a line of its own instead.
static constexpr int rankPercent = 98;
// What the first battle is fought with, whatever free cards and boxes have raised since.
static const std::string firstArmies = "1_1_0_0";

static constexpr float claimGrowsIn = 0.2f;
static constexpr float leavesAfter = 1;
static constexpr float hubComesAfter = 0.4f;

VictoryPage::VictoryPage(UIBase& panel)
    : page(panel.resource->get("Step5")), TutorialBG(panel.resource->get("TutorialBG")),
      boxes(panel, "Step5/Succeed", [this] { ShowClaim(); })
{
    Object& claim = page.get("Succeed/Btn_Normal");
    claim.setPosition({0, claim.position().y, 0});
    InputArea::AttachGUIOnClick(panel, "Step5/Succeed/Btn_Normal", [this] { OnClickNormalBtn(); });
}

void VictoryPage::Step5(const BattleResult& shown)
{
    result = shown;
    UpdateEndGame();
    // Comes before OnEnterBoxItem, which is given these contents. The level is still the one just
    // fought, since it moves on only when the reward is claimed.
    contents.emplace(EndBoxes::Roll(PlayerDate::mPlayLevel), mEndBaseCoinCount);

    // Back to normal speed, whatever the battle ran at.
    Clock::get().setScale(1);
    GUI_HintPanel::Open().HideShowBuffAdPushPanel();
    TutorialBG.setActive(true);
    PanelBlurEffect::RenderChange(TutorialBG.get<Image>(""), GUI_GamePanel::Level().number);
    page.setActive(true);
    page.get("Succeed").setActive(true);
    page.get<Animator>("").play("GUI_EndPanelAnim_Succeed");
    UpdateStep5UIInfo();
    boxes.OnEnterBoxItem(*contents);
}

void VictoryPage::UpdateEndGame() const
{
    PlayerDate::EventValue_EndGame(result.mGameTime);
    PlayerDate::ChangePlayGameCount(true);
    SDKManager::ServiceEvent("Enter_EndPanel");
}

void VictoryPage::UpdateStep5UIInfo() const
{
    page.get<Text>("Succeed/Name/Text").setText(localText(result.isSucceed ? "tutor-won" : "tutor-lost"));
    page.get<Text>("Succeed/Text")
        .setText(result.isSucceed ? BattleResult::RankLine(rankPercent) : localText("tutor-lost-line"));
    page.get<Text>("Succeed/Txt_Time/Value").setText(Global::FormatIntToStringDate(result.mGameTime));
    page.get<Text>("Succeed/Txt_Harm/Value").setText(std::to_string(result.harmEnd));
}

void VictoryPage::Run(float SecTime)
{
    if (page.isActiveSelf())
        boxes.Run(SecTime);
}

void VictoryPage::ShowClaim()
{
    page.get("Succeed/Speech").setActive(false);
    tween::scale(page.get("Succeed/Btn_Normal"), 1, claimGrowsIn).then([this] {
        // The button can be tapped while it still grows. The pointer must not come up after such a
        // tap, which has already hidden it.
        page.get("Succeed/TutorialTips").setActive(!isGetAward);
    });
}

// Boxes, level and step are stored together: the first battle is either paid and over, or neither.
void VictoryPage::OnClickNormalBtn()
{
    // The order matters: with a key left the check stops before the exchange, so an early tap
    // doesn't use up the claim. Of the later taps, the first sets the flag and the others end
    // here.
    if (boxes.HasKey() || std::exchange(isGetAward, true))
        return;
    contents->Claim(KeyBoxes::mMaxKeyCount);
    PlayerDate::ChangePlayLevel(true);
    TutorialManager::Instance().ChangeTutorialStep(TutorialStep::Merge);

    contents->ReportCoins(EndBoxes::Worth::Plain, 0);
    // Its level is passed, however it went.
    result.isSucceed = true;
    // The page has long shown its texts, so the changed result reaches the analytics but not the
    // player. This has to happen before EndBack leaves the battle, because the report reads the
    // record of the game panel.
    result.ReportToHost(firstArmies);

    UIBase::PlayBtnSound();
    boxes.Lock();
    page.get("Succeed/TutorialTips").setActive(false);
    tween::scale(page.get("Succeed/Btn_Normal"), 0, claimGrowsIn);
    // The hub follows 1 + 0.4 = 1.4 seconds after the tap: one second for the player to see the
    // reward, then the exit animation.
    CoroutineHelper::DelayRunByTime(
        leavesAfter, [this] { EndBack(); }, this);
}

void VictoryPage::EndBack()
{
    GUI_GamePanel::Leave();
    page.get<Animator>("").play("Exit");
    CoroutineHelper::DelayRunByTime(
        hubComesAfter, [this] { ExitStep5(); }, this);
}

void VictoryPage::ExitStep5()
{
    TutorialManager::Report(TutorialMark::CameHome);
    page.setActive(false);
    TutorialBG.setActive(false);
    // The outcome is Won even after a defeat, in line with the level that has been passed.
    HubDoor::Instance().Return(
        {.outcome = BattleOutcome::Won, .coins = std::to_string(contents->GetAllCoins())});
}
