/*
 * Opens the exit dialog and holds the battle meanwhile. Pressed and Declined pause and resume
 * under the same reason, ExitDialog, and have to stay a pair.
 */
#include "game/main/BackKey.h"

#include "game/battle/ModeLogicManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/merge/MergePages.h"
#include "game/ui/dialogs/ExitDialog.h"
#include "game/ui/hints/GUI_HintPanel.h"

void BackKey::Connect()
{
    ExitDialog::Declined = [] {
        ModeLogicManager::Instance().ResumeGame(ModeLogicManager::Pause::ExitDialog);
        // Pressed hides the express on whatever hub there is, but it returns only if the hub is
        // open.
        if (const auto hub = GUI_CompoundPanel::Get(); hub && hub->IsOpen())
            hub->Board().ShowHideExpress();
    };
}

void BackKey::Pressed()
{
    if (const auto hub = GUI_CompoundPanel::Get())
        hub->Board().HideExpress();
    GUI_HintPanel::Open().ShowExitGamePanel();
    ModeLogicManager::Instance().PauseGame(ModeLogicManager::Pause::ExitDialog);
}
