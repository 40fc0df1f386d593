/*
 * Hands the battle screen its way to the pause, relive and result panels, and sets up the two of
 * them that need connecting before they are opened.
 */
#include "game/result/ResultPanels.h"

#include "game/hud/GUI_GamePanel.h"
#include "game/result/GUI_EndPanel.h"
#include "game/result/GUI_PausePanel.h"
#include "game/result/GUI_RelivePanel.h"

void ResultPanels::Connect()
{
    // A function static, so the registered object lives on after this call.
    static ResultPanels panels;
    GUI_GamePanel::SetPanels(panels);
    GUI_EndPanel::Connect();
    GUI_PausePanel::Connect();
}

void ResultPanels::Pause()
{
    GUI_PausePanel::Open();
}

bool ResultPanels::OfferRelive()
{
    return GUI_RelivePanel::Open();
}

void ResultPanels::ShowResult(bool isSucceed, int seconds)
{
    GUI_EndPanel::Open(BattleResult::Of(isSucceed, seconds));
}
