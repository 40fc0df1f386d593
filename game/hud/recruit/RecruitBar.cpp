#include "game/hud/recruit/RecruitBar.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/recruit/RecruitButton.h"

// Out of sight, below the screen.
static constexpr float hidden = 450;
static constexpr float slideSeconds = 0.25f;

RecruitBar::RecruitBar(GUI_GamePanel& panel)
    : HudPart(panel), bar(panel.resource->get("CreateList/BG")), place(bar.position().y)
{
    for (int uiId = 0; uiId < PlayerDate::mMaxGameArmyCount; ++uiId)
        mArmyList.push_back(std::make_unique<RecruitButton>(panel, uiId));
}

RecruitBar::~RecruitBar() = default;

void RecruitBar::ReSetGame()
{
    for (const auto& button : mArmyList)
        button->StartGame();
}

void RecruitBar::Run(float)
{
    const ModeLogicBase& battle = *panel.LiveBattle();
    for (const auto& button : mArmyList)
        button->Refresh(battle.recruits, battle.isBuff());
}

void RecruitBar::ShowStateImg(bool isShow)
{
    tween::positionY(bar, isShow ? place : place - hidden, slideSeconds);
}
