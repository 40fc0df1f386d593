/*
 * Turns the state of ModeLogic_Reward into what the player sees on the range, and passes his
 * touches back to it as shots. ReSetGame decides for each battle whether the range is played, and
 * ShowStateImg relies on that flag, so the reset has to come first. Run then reads phase, time,
 * kills and misses on each tick and hands them on; nothing is counted here.
 */
#include "game/hud/reward/RewardScreen.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "engine/platform/Input.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/modes/reward/ModeLogic_Reward.h"
#include "game/ui/InputArea.h"

static constexpr const char* ofOtherBattles[] = {"CreateList", "Root_Top/Top/BG", "Root_Top/Top/BG1",
                                                 "Root_Top/Top/Img_GoldCount"};

// In 255ths.
static constexpr Colour mAwardWarningColor[ModeLogic_Reward::maxRewardTypeNum] = {
    {255, 214, 22, 255}, {238, 85, 0, 255}, {234, 24, 24, 255}};

RewardScreen::RewardScreen(GUI_GamePanel& panel)
    : HudPart(panel), mGameAwardClickBg(panel.resource->get("GameAwardClickBg")),
      mAwardTime(panel.resource->get("Root_Top/Top/AwardTime")),
      mAwardWarning(panel.resource->get("AwardWarning")), Eff_AwardTips(panel.resource->get("Eff_AwardTips")),
      countdown(mAwardTime.get("FinishTime")),
      combo(panel.resource->get("Root_Top/Top/AwardComboShow"), mAwardTime.get("Box")),
      glows(mGameAwardClickBg.get("eff_guangquan"))
{
    // As the finger comes down: four volleys a second leave no time to wait for it to lift.
    InputArea::AttachGUIOnDown(mGameAwardClickBg, [this] { OnClickGameAwardClickBg(); });
}

void RewardScreen::ReSetGame()
{
    mIsGameAward = GUI_GamePanel::Mode() == ModeType::rewardType;
    // Set either way, since what the range hides must come back for a battle of another mode.
    for (const char* const path : ofOtherBattles)
        panel.resource->get(path).setActive(!mIsGameAward);
    shownMisses = 0;
    countdown.Reset();
    combo.Reset();
    glows.Reset();
}

void RewardScreen::ShowStateImg(bool isShow)
{
    mGameAwardClickBg.setActive(isShow && mIsGameAward);
    mAwardTime.setActive(isShow && mIsGameAward);
    // Off in both cases: Run lights the tips by the phase, and the warning waits for the next
    // miss.
    mAwardWarning.setActive(false);
    Eff_AwardTips.setActive(false);
    combo.Hide();
}

void RewardScreen::Run(float SecTime)
{
    using enum ModeLogic_Reward::Phase;
    const ModeLogic_Reward* const range = ModeLogic_Reward::Current();
    if (!range)
        return;
    const auto phase = range->CurrentPhase();
    Eff_AwardTips.setActive(phase == Tip);
    if (phase == Tip)
        countdown.ShowGo();
    else if (phase == Countdown)
        countdown.Show(int(range->SecondsLeft()));

    if (phase == Over)
        combo.Hide();
    else
        combo.Show(range->Kills());
    combo.ShowBoxes(range->Kills());
    UpdateAwardFailOver(range->Misses());
    glows.Run(SecTime);
}

bool RewardScreen::IsWarmingUp() const
{
    // Relies on the order of the enumerators in Phase: whatever precedes Countdown counts as
    // warming up.
    return mIsGameAward && ModeLogic_Reward::Current()->CurrentPhase() < ModeLogic_Reward::Phase::Countdown;
}

void RewardScreen::OnClickGameAwardClickBg()
{
    // Shoot stands last because it acts: it is reached only with the panel unlocked and a battle
    // live, and the glow follows only a shot that it accepts.
    if (!panel.CheckIsLock() && panel.LiveBattle() && ModeLogic_Reward::Current()->Shoot())
        glows.ShowAwardClickEff(Input::get().pointer());
}

void RewardScreen::UpdateAwardFailOver(int misses)
{
    // The exchange stores the new count and returns the old one. Without this test Run would start
    // the animation anew on each tick.
    if (std::exchange(shownMisses, misses) == misses)
        return;
    // The first miss takes index 0, so a changed count must lie between 1 and maxRewardTypeNum.
    const Colour colour = mAwardWarningColor[misses - 1] / 255.0f;
    mAwardWarning.get<Image>("Warning").setColour(colour);
    Text& count = mAwardWarning.get<Text>("WarningCount");
    count.setText(std::to_string(misses));
    count.setColour(colour);
    mAwardWarning.setActive(true);
    mAwardWarning.get<Animator>("").play("Enter");
}
