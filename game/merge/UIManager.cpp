/*
 * Reports whether one of three windows is open; empty ones count as closed.
 */
#include "game/merge/UIManager.h"

bool UIManager::IsShowPanelNow() const
{
    return UI_UpdateSpawnLevel.IsOpen() || UI_ShowUnlockLevel.IsOpen() || UI_FreeUpLevel.IsOpen();
}
