#include "game/result/GUI_EndPanel.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Text.h"
#include "game/app/core/Global.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/BattleCoins.h"
#include "game/data/coins/CoinUnit.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/result/KeyBoxes.h"
#include "game/ui/InputArea.h"

static const char* const ownName = "GUI_EndPanel";

GUI_EndPanel::GUI_EndPanel() = default;
GUI_EndPanel::~GUI_EndPanel() = default;

void GUI_EndPanel::Open(bool isSucceed, int seconds)
{
    auto* const panel = ABUIManagerDepend::Instance().OpenUI<GUI_EndPanel>(ownName, true);
    if (!panel)
        return;
    panel->Show(isSucceed, seconds);
    ABUIManagerDepend::Instance().PushUp(ownName);
}

void GUI_EndPanel::Init()
{
    boxes = std::make_unique<KeyBoxes>(*this);
    for (const char* const button : {"Succeed/Btn_Normal", "Failed/Btn_Normal"})
        InputArea::AttachGUIOnClick(*this, button, [this] { EndBack(); });
}

void GUI_EndPanel::Show(bool isWon, int seconds)
{
    isSucceed = isWon;
    resource->get("Succeed").setActive(isWon);
    resource->get("Failed").setActive(!isWon);
    Animator& animator = *resource->component<Animator>();
    animator.rebind();
    animator.play(isWon ? "GUI_EndPanelAnim_Succeed" : "GUI_EndPanelAnim_Failed");

    const Object& stats = resource->get(isWon ? "Succeed/Stats" : "Failed/Stats");
    stats.get<Text>("Txt_Time/Value").setText(Global::FormatIntToStringDate(seconds));
    stats.get<Text>("Txt_Harm/Value")
        .setText(std::to_string(ModeLogicManager::Instance().mCurMode()->harmEnd));

    const int coins = BattleCoins::mEndBaseCoinCount(PlayerDate::mPlayLevel, seconds, isWon);
    if (isWon)
        return boxes->OnEnterBoxItem(coins);
    const std::string amount = std::to_string(coins);
    PlayerDate::ChangeCoinCount(amount, true);
    stats.get<Text>("Txt_Goid/Value").setText(CoinUnit::UnitConversion(amount, true));
}

void GUI_EndPanel::Run(float SecTime)
{
    if (isSucceed)
        boxes->Run(SecTime);
}

void GUI_EndPanel::EndBack()
{
    PlayBtnSound();
    ABUIManagerDepend::Instance().CloseUI(ownName, false);
    GUI_GamePanel::BackToHub();
}
