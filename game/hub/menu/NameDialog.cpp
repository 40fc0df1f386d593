/*
 * Lets the player type a name or draw a random one, and stores it once it passes the checks. Show
 * starts from the stored name with no tip. Btn_Sure either leaves the dialog open with a tip or
 * saves the name, updates the hub's counters, calls `named` and hides.
 */
#include "game/hub/menu/NameDialog.h"

#include "engine/gui/controls/InputField.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/SystemUtil.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/NameCreator.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

NameDialog::NameDialog(GUI_CompoundPanel& hub, std::function<void()> named)
    : hub(hub), named(std::move(named)), dialog(hub, "Root_NameCreator"),
      Input_Name(dialog.Root().get<InputField>("InputField")),
      Txt_NameCreatorTips(dialog.Root().get<Text>("Txt_Tips"))
{
    Input_Name.onChanged = [this](const std::string&) { Txt_NameCreatorTips.setText(""); };
    dialog.CloseWith("Btn_Back");
    dialog.CloseWith("Btn_Cancel");
    // A random name only fills the field; it goes through Btn_Sure like a typed one.
    dialog.OnButton("Btn_Random", [this] { Input_Name.setText(NameCreator::Instance().RandomName()); });
    dialog.OnButton("Btn_Sure", [this] { OnClickSureRootNameCreator(); });
}

void NameDialog::Show()
{
    Input_Name.setText(PlayerDate::mName);
    Txt_NameCreatorTips.setText("");
    dialog.Show();
}

void NameDialog::OnClickSureRootNameCreator()
{
    const std::string name = SystemUtil::Trimmed(Input_Name.text());
    if (name.empty() || SystemUtil::IsInvaild(name)) {
        // The field is emptied before the tip is written, since a reported change of the text
        // clears the tip.
        Input_Name.setText("");
        Txt_NameCreatorTips.setText(localText(name.empty() ? "name-empty" : "name-invalid"));
        return;
    }
    // The name is stored first: the menu's callback reads it to decide whether its button stays.
    PlayerDate::ChangePlayerName(name);
    hub.Counters().ShowName();
    named();
    dialog.Hide();
}
