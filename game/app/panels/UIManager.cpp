#include "game/app/panels/UIManager.h"

bool UIManager::IsShowAnyPanelNow() const
{
    return UI_FreeUpLevel.PanelIsShow() || UI_Express.PanelIsShow() || UI_ShowUnlockLevel.PanelIsShow() ||
           UI_NoEnoughCoins.PanelIsShow() || UI_Salary.PanelIsShow() || UI_UpdateSpawnLevel.PanelIsShow();
}

bool UIManager::IsShowPanelNow() const
{
    return UI_UpdateSpawnLevel.PanelIsShow() || UI_ShowUnlockLevel.PanelIsShow() ||
           UI_FreeUpLevel.PanelIsShow();
}
