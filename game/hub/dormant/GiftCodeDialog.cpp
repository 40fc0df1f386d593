/*
 * Runs two windows: a button in the first opens the second, where a typed code goes to SDKManager
 * and an empty field brings up a hint.
 */
#include "game/hub/dormant/GiftCodeDialog.h"

#include "engine/gui/controls/InputField.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

GiftCodeDialog::GiftCodeDialog(UIBase& hub)
    : root_PIM(hub, "Root_PIM"), root_LiBao(hub, "Root_LiBao"),
      redeemCode(root_LiBao.Root().get<InputField>("InputField"))
{
    root_PIM.CloseWith("Btn_Close");
    root_PIM.OnButton("Btn_GiftBag", [this] { Show(); });
    root_LiBao.CloseWith("LiBaoDuiHuan/Btn_Close");
    root_LiBao.OnButton("Btn_Gift", [this] { OnClickGiftBtn(); });
}

void GiftCodeDialog::Show()
{
    redeemCode.setText("");
    root_LiBao.Show();
}

void GiftCodeDialog::OnClickGiftBtn() const
{
    // Only emptiness is checked here; other text is passed on as typed. This method leaves the
    // window open in both cases.
    if (!redeemCode.text().empty())
        return SDKManager::CGNKY(redeemCode.text());
    GUI_HintPanel::Open().ShowHint(localText("code-invalid"), HintAnimType::eBoxCoinTips);
}
