/*
 * Passes what happens in the battle on to each recruit button and slides the bar in and out. The
 * buttons are made once, in the order of their places, so a uiId is also the index into mArmyList.
 */
#include "game/hud/recruit/RecruitBar.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/recruit/RecruitButton.h"

RecruitBar::RecruitBar(GUI_GamePanel& panel)
    : HudPart(panel), bar(panel.resource->get("CreateList/BG"), Ease::InQuart)
{
    for (int uiId = 0; uiId < PlayerDate::mMaxGameArmyCount; ++uiId)
        mArmyList.push_back(std::make_unique<RecruitButton>(panel, uiId));
}

// Defined here because the header only declares RecruitButton, and unique_ptr needs the whole type
// to delete it.
RecruitBar::~RecruitBar() = default;

void RecruitBar::ReSetGame()
{
    for (const auto& button : mArmyList)
        button->StartGame();
}

void RecruitBar::Run(float)
{
    // Must run only while there is a live battle.
    const ModeLogicBase& battle = *panel.LiveBattle();
    for (const auto& button : mArmyList)
        button->Refresh(battle.recruits, battle.isBuff());
}

void RecruitBar::ShowStateImg(bool isShow)
{
    bar.Show(isShow);
}

void RecruitBar::CreateArmy(int uiId)
{
    // A place without a button throws std::out_of_range.
    mArmyList.at(size_t(uiId))->OnClickCreateBtn();
}

void RecruitBar::ReliveGame()
{
    for (const auto& button : mArmyList)
        button->ReliveGame();
}

void RecruitBar::UpdateText(ModeLogic_endless& battle)
{
    for (const auto& button : mArmyList)
        button->UpdateText(battle);
}
