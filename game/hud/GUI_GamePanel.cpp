#include "game/hud/GUI_GamePanel.h"

#include "game/battle/ModeLogicManager.h"
#include "game/hud/HudPart.h"

GUI_GamePanel::GUI_GamePanel() = default;

GUI_GamePanel::~GUI_GamePanel() = default;

void GUI_GamePanel::Init()
{
    ModeLogicManager::Instance().SetView(this);
}

void GUI_GamePanel::OnEnter(const Paras& paras)
{
    ReSetGame();
    UIBase::OnEnter(paras);
}

void GUI_GamePanel::ReSetGame()
{
    mGameTime = 0;
    for (const auto& part : parts)
        part->ReSetGame();
    ShowStateImg(true);
}

void GUI_GamePanel::Run(float SecTime)
{
    const ModeLogicManager& battles = ModeLogicManager::Instance();
    if (!battles.isGaming() || !battles.mCurMode()->IsEnd)
        return;
    mGameTime += SecTime;
    for (const auto& part : parts)
        part->Run(SecTime);
}

void GUI_GamePanel::ShowStateImg(bool isShow)
{
    for (const auto& part : parts)
        part->ShowStateImg(isShow);
}

void GUI_GamePanel::Refresh()
{
    for (const auto& part : parts)
        part->Refresh();
}

void GUI_GamePanel::UpdateTxt_GoldCount(int, bool)
{
    Refresh();
}

void GUI_GamePanel::UpdateTxt_HeroCount()
{
    Refresh();
}

void GUI_GamePanel::EndGame(bool)
{
    ModeLogicManager::Instance().EndGame();
}
