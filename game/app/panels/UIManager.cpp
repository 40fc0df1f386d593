/*
 * Answers whether at least one of three windows is shown now.
 */
#include "game/app/panels/UIManager.h"

bool UIManager::IsShowPanelNow() const
{
    return UI_UpdateSpawnLevel.PanelIsShow() || UI_ShowUnlockLevel.PanelIsShow() ||
           UI_FreeUpLevel.PanelIsShow();
}
