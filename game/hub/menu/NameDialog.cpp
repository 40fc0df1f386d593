#include "game/hub/menu/NameDialog.h"

#include "engine/gui/controls/InputField.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/SystemUtil.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/NameCreator.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

// The last one is the wide blank of Chinese keyboards.
static constexpr std::array<std::string_view, 3> blanks = {" ", "\u00A0", "\u3000"};

static std::string trimmed(std::string_view text)
{
    const auto begins = [&](std::string_view blank) { return text.starts_with(blank); };
    const auto ends = [&](std::string_view blank) { return text.ends_with(blank); };
    for (auto it = blanks.begin(); (it = std::ranges::find_if(blanks, begins)) != blanks.end();)
        text.remove_prefix(it->size());
    for (auto it = blanks.begin(); (it = std::ranges::find_if(blanks, ends)) != blanks.end();)
        text.remove_suffix(it->size());
    return std::string(text);
}

NameDialog::NameDialog(GUI_CompoundPanel& hub, std::function<void()> named)
    : hub(hub), named(std::move(named)), dialog(hub, "Root_NameCreator"),
      Input_Name(dialog.Root().get<InputField>("InputField")),
      Txt_NameCreatorTips(dialog.Root().get<Text>("Txt_Tips"))
{
    Input_Name.onChanged = [this](const std::string&) { Txt_NameCreatorTips.setText(""); };
    dialog.CloseWith("Btn_Back");
    dialog.CloseWith("Btn_Cancel");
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
    const std::string name = trimmed(Input_Name.text());
    if (name.empty() || SystemUtil::IsInvaild(name)) {
        Input_Name.setText("");
        Txt_NameCreatorTips.setText(localText(name.empty() ? "name-empty" : "name-invalid"));
        return;
    }
    PlayerDate::ChangePlayerName(name);
    hub.Counters().ShowName();
    named();
    dialog.Hide();
}
