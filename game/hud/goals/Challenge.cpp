/*
 * Runs the goal of a battle from its draw to its payment. ReSetGame sets the time of the draw, Run
 * draws the goal then and checks it in each tick, and Decided asks for one more check after the
 * end. CheckChallenge either rewrites the count or hands over to FinishChallenge. The optional
 * goal and the finished flag decide between them whether there is anything left to count.
 */
#include "game/hud/goals/Challenge.h"

#include "engine/gui/text/Text.h"
#include "game/app/TaskType.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/coins/CoinUnit.h"
#include "game/enemy/LevelHints.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/bars/hangBelowBars.h"

static constexpr float drawsAfter = 8;
// The advice about a new kind of enemy is read first.
static constexpr float mNewArmyTipsDelayTime = 4;
static constexpr float coinsFlyAfter = 1.1f;

Challenge::Challenge(GUI_GamePanel& panel)
    : HudPart(panel), mChallenge(panel.resource->get("Root_Top/Top/Challenge")),
      mChallengeAward(panel.resource->get("ChallengeAward")), lowerPlace(mChallenge.anchoredPosition().y)
{
}

void Challenge::ReSetGame()
{
    // Without a goal CheckChallenge returns at once, so the count and the finished flag can wait
    // until SetGoal renews them.
    goal.reset();
    // The draw comes at 8, or at 12 on a level that brings a new kind of enemy.
    drawsAt = drawsAfter + (LevelHints::BringsNewKind(PlayerDate::mPlayLevel) ? mNewArmyTipsDelayTime : 0);
}

void Challenge::Run(float)
{
    // A goal that was set before the draw stays, as only a battle without one draws.
    if (!goal && panel.IsNow(drawsAt) && GUI_GamePanel::IsNormalMode() &&
        TutorialProgress::Step() >= TutorialStep::Victory)
        SetGoal(Goal::Draw(GUI_GamePanel::Level()));
    CheckChallenge(*panel.LiveBattle());
}

void Challenge::ShowStateImg(bool isShow)
{
    mChallengeAward.setActive(false);
    // The box comes back only if the battle has a goal, while the award stays hidden either way.
    mChallenge.setActive(isShow && goal);
}

// The last blow is counted only after it has decided the battle.
void Challenge::Decided()
{
    ModeLogicBase& battle = *ModeLogicManager::Instance().mCurMode();
    battle.clock.After(
        0, [this, &battle] { CheckChallenge(battle); }, &panel);
}

void Challenge::SetGoal(const Goal& next)
{
    // Goal has const members and can't be assigned, so a new one is built in place. This comes
    // before the calls below that read the goal.
    goal.emplace(next);
    isFinishChallenge = false;
    mChallenge.get<Text>("Des/Text").setText(next.Sentence());
    mChallenge.get<Text>("CurChallenge/CurDes").setText(next.Label());
    mChallenge.get<Text>("CoinCount").setText(shortCoins(next.coins));
    mChallengeAward.get<Text>("CoinCount").setText("+" + shortCoins(next.coins));
    UpdateCurChallengeCount(0);
    ShowBox();
    hangBelowBars(mChallenge, lowerPlace);
    mChallenge.setActive(true);
}

void Challenge::ShowBox()
{
    for (const char* const open : {"CurChallenge", "Des", "CoinCount"})
        mChallenge.get(open).setActive(!isFinishChallenge);
    mChallenge.get("Done").setActive(isFinishChallenge);
}

void Challenge::CheckChallenge(ModeLogicBase& battle)
{
    if (!goal || !goal->IsCounted() || isFinishChallenge)
        return;
    // With a target of 55 kills, 54 rewrites the count and 55 finishes. The last count isn't
    // written, since ShowBox hides it then.
    const int count = goal->Progress(battle);
    if (count >= goal->target)
        FinishChallenge(battle);
    else if (count != mCurChallengeCount)
        UpdateCurChallengeCount(count);
}

void Challenge::UpdateCurChallengeCount(int count)
{
    mCurChallengeCount = count;
    mChallenge.get<Text>("CurChallenge/CurCount")
        .setText(goal->IsCounted() ? shortCoins(count) + "/" + shortCoins(goal->target) : "");
}

void Challenge::FinishChallenge(ModeLogicBase& battle)
{
    // Set before the payment, so that later checks return early and the coins are paid once.
    isFinishChallenge = true;
    const std::string coins = std::to_string(goal->coins);
    PlayerDate::ChangeCoinCount(coins, true);
    TaskDeedDone(TaskType::eBox, 1);
    SDKManager::ServiceLevelEvent("Challenge", std::to_string(int(goal->kind)));

    ShowBox();
    mChallengeAward.setActive(true);
    const auto fly = [this, coins] {
        GameAudio::PlayAudio("soure_daliangjinbi");
        panel.PlayCoinFly(coins, mChallengeAward.get("Image").worldPosition());
    };
    // The balance has already changed above; only the sound and the flying coins wait for this
    // delay.
    battle.clock.After(coinsFlyAfter, fly, &panel);
}
