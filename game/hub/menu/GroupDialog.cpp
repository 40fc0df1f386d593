/*
 * Fills a hub dialog with the group number from the build settings, and lets a tap copy that
 * number and confirm it with a hint.
 */
#include "game/hub/menu/GroupDialog.h"

#include "engine/gui/text/Text.h"
#include "engine/platform/System.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

GroupDialog::GroupDialog(UIBase& hub) : dialog(hub, "Root_Organization")
{
    const std::string number = BuildSettings::Read().groupNumber;
    dialog.Root().get<Text>("BG/Number").setText(number);
    dialog.CloseWith("Btn_Close");
    // The handler keeps its own copy of the number, because it runs long after the constructor's
    // local is gone.
    dialog.OnButton("Btn_Copy", [number] {
        System::get().copyText(number);
        GUI_HintPanel::Open().ShowHint(localText("group-copied"), HintAnimType::eNormal);
    });
}
