/*
 * Turns all calls of Convene since the last warning into a single hint, on the first Run outside
 * the first battle.
 */
#include "game/hud/news/MessageInfoManagr.h"

#include "game/app/panels/LocalizationManager.h"
#include "game/data/TutorialProgress.h"
#include "game/ui/hints/GUI_HintPanel.h"

void MessageInfoManagr::Run(float)
{
    if (!IsConvene || TutorialProgress::isFirstBattle())
        return;
    IsConvene = false;
    GUI_HintPanel::Open().ShowHint(localText("enemy-convenes"), HintAnimType::eNormal);
}
