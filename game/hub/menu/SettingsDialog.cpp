#include "game/hub/menu/SettingsDialog.h"

#include "engine/platform/System.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"

SettingsDialog::SettingsDialog(GUI_CompoundPanel& hub) : dialog(hub, "Root_Set")
{
    const auto answer = [this](const char* button, std::function<void()> action) {
        dialog.Answer(std::string("SetBg/") + button, [action = std::move(action)] {
            UIBase::PlayBtnSound();
            action();
        });
    };
    answer("Btn_Sound_on", [this] { OnClickAudioBtn(); });
    answer("Btn_Sound_off", [this] { OnClickAudioBtn(); });
    answer("Btn_Shake_on", [this] { OnClickShakeBtn(); });
    answer("Btn_Shake_off", [this] { OnClickShakeBtn(); });
    answer("Btn_Chinese_off", [this] { ChangeLanguage(true); });
    answer("Btn_English_off", [this] { ChangeLanguage(false); });
    answer("Btn_Yinsi", [] { System::get().openLink(BuildSettings::Read().privacyPage); });
    answer("Btn_Close", [this] { dialog.Hide(); });
}

void SettingsDialog::Show()
{
    SDKManager::ServiceEvent("Button_1_Menu");
    UpdateSetBtnState();
    dialog.Show();
}

void SettingsDialog::UpdateSetBtnState()
{
    const bool isChinese = LocalizationManager::Instance().useLanguage == UseLanguage::Chinese;
    const std::pair<const char*, bool> faces[] = {
        {"Btn_Sound_on", !PlayerDate::mIsMute}, {"Btn_Sound_off", PlayerDate::mIsMute},
        {"Btn_Shake_on", PlayerDate::mIsShake}, {"Btn_Shake_off", !PlayerDate::mIsShake},
        {"Btn_Chinese_on", isChinese},          {"Btn_Chinese_off", !isChinese},
        {"Btn_English_on", !isChinese},         {"Btn_English_off", isChinese},
    };
    for (const auto& [name, isShown] : faces)
        dialog.object.get(std::string("SetBg/") + name).setActive(isShown);
}

void SettingsDialog::OnClickAudioBtn()
{
    SDKManager::ServiceEvent("Button_1_Menu_Sound");
    PlayerDate::mIsMute = !PlayerDate::mIsMute;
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

void SettingsDialog::ChangeLanguage(bool isChinese)
{
    LocalizationManager::Instance().OnclickChinaEnglish(isChinese ? UseLanguage::Chinese
                                                                  : UseLanguage::English);
    UpdateSetBtnState();
}
