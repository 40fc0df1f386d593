#pragma once

#include "game/app/panels/LocalizationManager.h"
#include "game/hub/HubDialog.h"

class GUI_CompoundPanel;

// Sound, vibration, the privacy page, and the window of the languages.
class SettingsDialog
{
public:
    explicit SettingsDialog(GUI_CompoundPanel& hub);

    void Show();

private:
    // Shows what is chosen now.
    void UpdateSetBtnState();
    void TurnGear(float degrees);
    void OnClickAudioBtn();
    void OnClickShakeBtn();
    void ChangeLanguage(UseLanguage language);

    GUI_CompoundPanel& hub;
    HubDialog settings;
    HubDialog languages;
};
