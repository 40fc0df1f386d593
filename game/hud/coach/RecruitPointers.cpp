/*
 * Teaches recruiting on level 2 of the normal mode by pointing first at the miner, then at the
 * warrior. Four seconds into the battle, or with the first of these recruits, hasBegun lets Point
 * show the pointers. ReSetGame clears the state of one battle but not miners and warriors, the
 * counts that Point compares with taught.
 */
#include "game/hud/coach/RecruitPointers.h"

#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr int level = 2;
static constexpr float beginsAt = 4;
static constexpr int remindsEvery = 20;
static constexpr int enoughWarriors = 10;

// Places in the recruit bar.
static constexpr int miner = 0;
static constexpr int warrior = 1;

RecruitPointers::RecruitPointers(GUI_GamePanel& panel)
    : HudPart(panel),
      Tutorial_CreateArmy0(panel.resource->get("CreateList/BG/Content/createarmyitem0/Tutorial_Create")),
      Tutorial_CreateArmy1(panel.resource->get("CreateList/BG/Content/createarmyitem1/Tutorial_Create"))
{
}

bool RecruitPointers::IsItsLevel()
{
    return GUI_GamePanel::Level().number == level && GUI_GamePanel::IsNormalMode();
}

void RecruitPointers::ReSetGame()
{
    hasBegun = isReminding = false;
    warriorsInBattle = reminders = 0;
}

void RecruitPointers::Run(float)
{
    if (!IsItsLevel())
        return;
    if (panel.IsNow(beginsAt)) {
        hasBegun = true;
        Point();
    }
    // Integer division yields 1 from second 20 and 2 from second 40, so every 20 seconds bring one
    // reminder while fewer than 10 warriors have been recruited.
    if (int(panel.mGameTime) / remindsEvery > reminders && warriorsInBattle < enoughWarriors) {
        reminders += 1;
        isReminding = miners >= taught;
        Point();
    }
}

void RecruitPointers::ShowStateImg(bool isShow)
{
    // Hidden here as well, because Point changes nothing until hasBegun is set.
    Tutorial_CreateArmy0.setActive(false);
    Tutorial_CreateArmy1.setActive(false);
    if (isShow)
        Point();
}

void RecruitPointers::Recruited(int uiId)
{
    if (!IsItsLevel() || uiId > warrior)
        return;
    hasBegun = true;
    if (uiId == miner)
        miners = miners + 1;
    if (uiId == warrior) {
        warriors = warriors + 1;
        warriorsInBattle += 1;
        isReminding = false;
    }
    Point();
}

void RecruitPointers::Point()
{
    if (!hasBegun)
        return;
    Tutorial_CreateArmy0.setActive(miners < taught);
    Tutorial_CreateArmy1.setActive(miners >= taught && (warriors < taught || isReminding));
}
