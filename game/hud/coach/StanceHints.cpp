/*
 * Times two fading hints from the frame time handed to Run; the timers and flags last between
 * calls until ReSetGame clears them. Run passes the number of heroes to WatchArmy for the attack
 * hint, then adds up time spent attacking for the camera hint. StanceChosen and
 * StopGameTutorialDragCamera bring in what the player does himself, which hides a hint or ends the
 * lesson. Past the level check Run needs a live battle.
 */
#include "game/hud/coach/StanceHints.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr int mGameTutorialLevel = 5;
static constexpr float inSeconds = 0.3f;
static constexpr float outSeconds = 0.25f;

static constexpr int largeArmy = 40;
static constexpr int fullArmy = 50;
static constexpr float mMaxGameTutorialAttackTime = 20;
static constexpr float mHideGameTutorialAttackTime = 5;

static constexpr float mMaxGameTutorialDragCameraTime = 5;
static constexpr float dragStaysFor = 3;

StanceHints::StanceHints(GUI_GamePanel& panel)
    : HudPart(panel),
      Tutorial_Attack(panel.resource->get("CreateList/GameState/Tutorial_Attack"), inSeconds, outSeconds),
      Tutorial_DragCamera(panel.resource->get("CreateList/Tutorial/DragCamera"), inSeconds, outSeconds)
{
}

bool StanceHints::IsEarlyLevel()
{
    const int level = GUI_GamePanel::Level().number;
    return level >= TutorialProgress::firstAfterLesson && level <= mGameTutorialLevel &&
           GUI_GamePanel::IsNormalMode();
}

void StanceHints::ReSetGame()
{
    mCurGameTutorialAttackTime = mCurGameTutorialDragCameraTime = 0;
    isLarge = isDragTaught = false;
}

void StanceHints::ShowStateImg(bool)
{
    Tutorial_Attack.HideAtOnce();
    Tutorial_DragCamera.HideAtOnce();
}

void StanceHints::Run(float SecTime)
{
    if (!IsEarlyLevel())
        return;
    const ModeLogicBase& battle = *panel.LiveBattle();
    WatchArmy(battle.recruits.HeroCount(), SecTime);
    if (isDragTaught || !battle.player.IsAttacking())
        return;
    // Time on guard adds nothing, and StanceChosen sets the sum back to zero, so the hint needs 5
    // seconds of attack since the last press on that button.
    mCurGameTutorialDragCameraTime += SecTime;
    isDragTaught = mCurGameTutorialDragCameraTime >= mMaxGameTutorialDragCameraTime;
    if (isDragTaught)
        Tutorial_DragCamera.ShowFor(dragStaysFor);
}

// An army of just that size, or a full one, is told again as soon as the hint has gone.
void StanceHints::WatchArmy(int heroes, float SecTime)
{
    mCurGameTutorialAttackTime += SecTime;
    if (mCurGameTutorialAttackTime >= mMaxGameTutorialAttackTime) {
        mCurGameTutorialAttackTime = 0;
        StartGameTutorialAttack(heroes);
    }
    // Going from 39 to 41 heroes finds isLarge still false, so the hint comes in that very frame;
    // from then on, up to 49, it waits for the 20-second timer. isLarge must change after this
    // test, or the jump would go unnoticed.
    if (!isLarge || heroes >= fullArmy)
        StartGameTutorialAttack(heroes);
    isLarge = heroes > largeArmy && heroes < fullArmy;
}

void StanceHints::StartGameTutorialAttack(int heroes)
{
    const ModeLogicBase& battle = *panel.LiveBattle();
    // Where waves come, there is nothing to attack.
    const bool isUseful = battle.enemy.HasHome() && !battle.player.IsAttacking();
    // WatchArmy may ask in frame after frame, so a hint that is still up must block the next
    // ShowFor.
    if (heroes >= largeArmy && isUseful && !Tutorial_Attack.IsShown())
        Tutorial_Attack.ShowFor(mHideGameTutorialAttackTime);
}

void StanceHints::StanceChosen(ArmyStateType stance)
{
    if (stance != ArmyStateType::eAttack)
        return;
    StopGameTutorialAttack();
    mCurGameTutorialDragCameraTime = 0;
}

void StanceHints::StopGameTutorialDragCamera()
{
    isDragTaught = true;
    Tutorial_DragCamera.Hide();
}
