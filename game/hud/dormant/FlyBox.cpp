/*
 * Pays coins for a watched video and shows them flying from the box. ReSetGame shuts the box,
 * writes the amount on it and draws a time in seconds, which Run counts down. Two ad placements
 * lead to VideoSucceedFlyBox, and isClickFlyBox lets it pay once between resets.
 */
#include "game/hud/dormant/FlyBox.h"

#include <cmath>

#include "engine/anim/Animator.h"
#include "engine/core/Random.h"
#include "engine/gui/text/Text.h"
#include "game/app/TaskType.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/coins/CoinUnit.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

static constexpr float opensFor = 0.9f;
// Seconds of battle.
static constexpr int earliest = 20;
static constexpr int latest = 39;

FlyBox::FlyBox(GUI_GamePanel& panel) : HudPart(panel), mFlyBox(panel.resource->get("FlyBox"))
{
    InputArea::AttachGUIOnClick(panel, "FlyBox", [this] {
        if (!isClickFlyBox)
            UIBase::PlayBtnSound();
    });
    for (const SdkType placement : {SdkType::video_efybox, SdkType::Game_VideoSuper})
        SDKManager::SetAdHandlers(placement, {[this] { VideoSucceedFlyBox(); }, {}, {}}, &panel);
}

void FlyBox::ReSetGame()
{
    isClickFlyBox = false;
    mFlyBox.setActive(false);
    // Empty means that no countdown runs; it stays so in the first battle and in reward mode.
    leavesIn.reset();
    if (!TutorialProgress::isFirstBattle() && GUI_GamePanel::Mode() != ModeType::rewardType)
        leavesIn = float(Random::decoration().range(earliest, latest + 1));
    mFlyBox.get<Text>("Txt_coins").setText("x" + shortCoins(mFlyBoxCoinCount()));
}

void FlyBox::Run(float SecTime)
{
    if (!leavesIn || (*leavesIn -= SecTime) > 0)
        return;
    leavesIn.reset();
    mFlyBox.get<Animator>("").play("FlyBoxAnim_1");
    mFlyBox.setActive(false);
}

// Levels 1 to 5 are stage 0 and give 1 * 600 + 1000 = 1600 coins. Levels 6 to 10 are stage 1 and
// give 2583, as the fraction is cut off.
std::string FlyBox::mFlyBoxCoinCount()
{
    const int stage = (PlayerDate::mPlayLevel - 1) / 5;
    return std::to_string(int64_t(std::pow(double(stage + 1), double(1.4f)) * 600 + 1000));
}

void FlyBox::VideoSucceedFlyBox()
{
    if (std::exchange(isClickFlyBox, true))
        return;
    // Worked out once and captured below, so the coins that fly match those paid even if
    // mPlayLevel changes in between.
    const std::string coins = mFlyBoxCoinCount();
    PlayerDate::ChangeCoinCount(coins, true);
    TaskDeedDone(TaskType::eBox, 1);

    mFlyBox.get<Animator>("").play("FlyBoxOpen_1");
    GameAudio::PlayAudio("soure_kaixiangzi");
    const auto fly = [this, coins] {
        GameAudio::PlayAudio("soure_daliangjinbi");
        panel.PlayCoinFly(coins, mFlyBox.worldPosition());
    };
    // The flight waits 0.9 seconds for the opening animation. The payment is already made by then
    // and does not depend on it.
    ModeLogicManager::Instance().mCurMode()->clock.After(opensFor, fly, &panel);
}
