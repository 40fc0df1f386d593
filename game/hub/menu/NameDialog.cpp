#include "game/hub/menu/NameDialog.h"

#include "engine/gui/InputField.h"
#include "engine/gui/Text.h"
#include "game/app/core/SystemUtil.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/NameCreator.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

NameDialog::NameDialog(GUI_CompoundPanel& hub, HubCounters& counters)
    : counters(counters), dialog(hub, "Root_NameCreator"),
      Input_Name(dialog.object.get<InputField>("BG/InputField")),
      Txt_NameCreatorTips(dialog.object.get<Text>("BG/Txt_Tips"))
{
    dialog.Answer("BG/Btn_Back", [this] {
        UIBase::PlayBtnSound();
        dialog.Hide();
    });
    dialog.Answer("BG/Btn_Random", [this] {
        UIBase::PlayBtnSound();
        Input_Name.setText(NameCreator::Instance().RandomName());
    });
    dialog.Answer("BG/Btn_Sure", [this] { OnClickSureRootNameCreator(); });
}

void NameDialog::Show()
{
    Input_Name.setText(PlayerDate::mName);
    Txt_NameCreatorTips.setText("");
    dialog.Show();
}

void NameDialog::OnClickSureRootNameCreator()
{
    UIBase::PlayBtnSound();
    const std::string name = Input_Name.text();
    if (name.empty() || SystemUtil::IsInvaild(name)) {
        Input_Name.setText("");
        Txt_NameCreatorTips.setText(
            LocalizationManager::Instance().GetValue(name.empty() ? "name-empty" : "name-invalid"));
        return;
    }
    PlayerDate::ChangePlayerName(name);
    counters.ShowName();
    dialog.Hide();
}
