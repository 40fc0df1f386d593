/*
 * Warns at the first failure, then every 20 real seconds while it lasts.
 */
#include "game/main/SaveWatch.h"

#include "game/app/panels/LocalizationManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

static constexpr float secondsBetweenHints = 20;

void SaveWatch::Update(float realSeconds)
{
    // Falls below zero in good times, so a new failure shows at once.
    secondsToHint -= realSeconds;
    if (secondsToHint > 0 || !Settings::get().isFailing())
        return;
    secondsToHint = secondsBetweenHints;
    GUI_HintPanel::Open().ShowHint(localText("not-saved"), HintAnimType::eNetWorkTips);
}
