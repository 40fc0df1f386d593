/*
 * Shows the settings and language windows and carries out their switches. Each switch is a pair of
 * objects ending in _on and _off, of which UpdateSetBtnState leaves one active. A tap changes the
 * stored value first and then redraws the pairs from it, so the windows keep no state of their
 * own. A change of language is also told to the rest of the hub.
 */
#include "game/hub/menu/SettingsDialog.h"

#include "engine/anim/Tween.h"
#include "engine/platform/System.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"

static void OnClickPrivacyBtn()
{
    const std::string page = BuildSettings::Read().privacyPage;
    // With no page in the build settings, the system's own page opens instead.
    page.empty() ? System::get().openOwnPage() : System::get().openLink(page);
}

SettingsDialog::SettingsDialog(GUI_CompoundPanel& hub)
    : hub(hub), settings(hub, "Root_Set"), languages(hub, "Root_Language")
{
    // Both halves of a pair share one handler, which flips the value, so it doesn't matter which
    // of them was showing.
    settings.OnButton("SetBg/Btn_Sound_on", [this] { OnClickAudioBtn(); });
    settings.OnButton("SetBg/Btn_Sound_off", [this] { OnClickAudioBtn(); });
    settings.OnButton("SetBg/Btn_Shake_on", [this] { OnClickShakeBtn(); });
    settings.OnButton("SetBg/Btn_Shake_off", [this] { OnClickShakeBtn(); });
    settings.OnButton("SetBg/Btn_language", [this] { languages.Show(); });
    settings.OnButton("SetBg/Btn_Yinsi", OnClickPrivacyBtn);
    // CloseWith isn't enough here, because the gear in the menu has to turn back as well.
    settings.OnButton("SetBg/Btn_Close", [this] {
        TurnGear(0);
        settings.Hide();
    });

    // Only the _off halves act: the _on half marks the language in use, and choosing it again
    // would change nothing.
    languages.OnButton("SetBg/Btn_Chinese_off", [this] { ChangeLanguage(UseLanguage::Chinese); });
    languages.OnButton("SetBg/Btn_English_off", [this] { ChangeLanguage(UseLanguage::English); });
    languages.CloseWith("SetBg/Btn_Close");
}

void SettingsDialog::Show()
{
    SDKManager::ServiceEvent("Button_1_Menu");
    UpdateSetBtnState();
    TurnGear(90);
    settings.Show();
}

void SettingsDialog::TurnGear(float degrees)
{
    // The gear sits on the menu's button, outside this window, so it is looked up from the hub's
    // root. The angle is a target and not a step: 90 on showing, 0 on closing.
    tween::angles(hub.resource->get("Root_Menu/Menu_BG/buttom/Btn_Set/Set_Image"), vec3(0, 0, degrees), 0.3f);
}

void SettingsDialog::UpdateSetBtnState()
{
    const auto choose = [](const HubDialog& dialog, const std::string& name, bool isOn) {
        dialog.Root().get("SetBg/" + name + "_on").setActive(isOn);
        dialog.Root().get("SetBg/" + name + "_off").setActive(!isOn);
    };
    const bool isChinese = speaksChinese();
    choose(settings, "Btn_Sound", !PlayerDate::mIsMute);
    // These two are named after what a tap does, not after what they show.
    choose(settings, "Btn_Shake", !PlayerDate::mIsShake);
    choose(languages, "Btn_Chinese", isChinese);
    choose(languages, "Btn_English", !isChinese);
}

void SettingsDialog::OnClickAudioBtn()
{
    SDKManager::ServiceEvent("Button_1_Menu_Sound");
    PlayerDate::mIsMute = !PlayerDate::mIsMute;
    // The flag is flipped before it is saved, passed to the audio and drawn, as all three steps
    // work from the new value.
    PlayerDate::SaveSetMuteState();
    GameAudio::CamreaAudioContro(PlayerDate::mIsMute);
    UpdateSetBtnState();
}

void SettingsDialog::OnClickShakeBtn()
{
    SDKManager::ServiceEvent("Button_1_Menu_Shock");
    PlayerDate::mIsShake = !PlayerDate::mIsShake;
    PlayerDate::SaveSetShakeState();
    SDKManager::ImpactFeedBack(0);
    UpdateSetBtnState();
}

void SettingsDialog::ChangeLanguage(UseLanguage language)
{
    LocalizationManager::Instance().OnclickChinaEnglish(language);
    // The pairs are drawn from speaksChinese(), so the language has to be switched before this.
    // The listeners come last and find the new language in place.
    UpdateSetBtnState();
    hub.LanguageChanged.Tell();
}
