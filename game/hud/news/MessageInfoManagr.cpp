#include "game/hud/news/MessageInfoManagr.h"

#include "game/app/Hooks.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

void MessageInfoManagr::Run(float)
{
    if (!IsConvene || Hooks::get().tutorial.isFirstBattle())
        return;
    IsConvene = false;
    GUI_HintPanel::Open().ShowHint(LocalizationManager::Instance().GetValue("enemy-convenes"),
                                   HintAnimType::eNormal);
}
