#pragma once

#include "game/ui/dialogs/PopupDialog.h"

class GUI_CompoundPanel;

// Sound, vibration, language and the privacy page.
class SettingsDialog
{
public:
    explicit SettingsDialog(GUI_CompoundPanel& hub);

    void Show();
    // Shows what is chosen now.
    void UpdateSetBtnState();

private:
    void OnClickAudioBtn();
    void OnClickShakeBtn();
    void ChangeLanguage(bool isChinese);

    PopupDialog dialog;
};
