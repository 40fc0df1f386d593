#include "game/result/GUI_EndPanel.h"

#include "engine/gui/Text.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/BattleCoins.h"
#include "game/data/CoinUnit.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

static const char* const ownName = "GUI_EndPanel";

void GUI_EndPanel::Open(bool isSucceed, int seconds)
{
    if (auto* panel = ABUIManagerDepend::Instance().OpenUI<GUI_EndPanel>(ownName, false))
        panel->Show(isSucceed, seconds);
}

void GUI_EndPanel::Init()
{
    InputArea::AttachGUIOnClick(*this, "BG/Btn_Back", [this] { EndBack(); });
}

void GUI_EndPanel::Show(bool isSucceed, int seconds)
{
    const Object& sheet = resource->get("BG");
    sheet.get("Won").setActive(isSucceed);
    sheet.get("Lost").setActive(!isSucceed);
    coins = std::to_string(BattleCoins::mEndBaseCoinCount(PlayerDate::mPlayLevel, seconds, isSucceed));
    sheet.get<Text>("Coins").setText(CoinUnit::UnitConversion(coins, true));
    ABUIManagerDepend::Instance().PushUp(ownName);
}

void GUI_EndPanel::EndBack()
{
    PlayBtnSound();
    PlayerDate::ChangeCoinCount(coins, true);
    ABUIManagerDepend::Instance().CloseUI(ownName, false);
    GUI_GamePanel::BackToHub();
}
