/*
 * Handles the board's frame in the hub: its buttons, its opening and closing looks, and the income
 * figure. The constructor puts the panel into its shrunk state, from which Opened lets it grow.
 * Other parts ask CompositeIsShow before they show labels or let a card be picked up.
 */
#include "game/merge/frame/UI_ShrinkPanel.h"

#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/merge/BoardHost.h"
#include "game/merge/common/pageHelpers.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/movements/AnimationControl.h"
#include "game/ui/showSprite.h"

UI_ShrinkPanel::UI_ShrinkPanel(Object& hub, BoardHost& host)
    : UI_UIBase(hub.get("CompositeBG")),
      Btn_Compound(hub.get("Root_Bottom/Buttom/Btn_guide/BG_Compound/Btn_Compound")),
      Root_express(hub.get("Root_Top/Top/Root_express"))
{
    // The host is kept by reference in the tap handlers, so it must outlive these buttons.
    onTap(host, ui_compoment.get("Btn_back"), [&host] {
        PlayBtnSound();
        host.OpenChallengeTab();
    });
    onTap(host, ui_compoment.get("Img_bg/WenHao"), [] {
        PlayBtnSound();
        GUI_HintPanel::Open().ShowHint(localText("board-help"), HintAnimType::eShowVip);
    });

    // Sets the shrunk state directly, so that the first opening has a defined start to grow from.
    AnimationControl::Instance()->DirectIntoShrinkState(Root_express, ui_compoment.get("Btn_AutoComposite"),
                                                        ui_compoment.get("Btn_double"), ui_compoment,
                                                        ui_compoment.worldPosition());
    // Gives the text a value for an empty board, as CardIncome sends a figure only after something
    // has changed.
    ShowCoin("0");
}

bool UI_ShrinkPanel::CompositeIsShow() const
{
    // Both are needed: the object must be active and the panel must count as shown.
    return ui_compoment.isActive() && PanelIsShow();
}

void UI_ShrinkPanel::Opened() const
{
    // The closing callback is empty, as nothing here waits for the growth to end.
    AnimationControl::Instance()->P_ScaleToPosAnim(Root_express, ui_compoment.get("Btn_AutoComposite"),
                                                   ui_compoment.get("Btn_double"), ui_compoment, [] {});
    CompoundAnim("hechengan", 1);
    SDKManager::ServiceEvent("Button_1_Intensify");
}

void UI_ShrinkPanel::Closed() const
{
    // Closing changes the hub's button alone: it gets its other picture and grows to one and a
    // half times its size, which Opened takes back to 1.
    CompoundAnim("hechengan2", 1.5f);
}

void UI_ShrinkPanel::CompoundAnim(const char* picture, float scale) const
{
    showSprite(Btn_Compound, picture);
    AnimationControl::Instance()->P_ScaleFixed(Btn_Compound, scale, 0.1f);
}

void UI_ShrinkPanel::ShowCoin(const std::string& coins) const
{
    // The amount is passed into the translated sentence, so each language can place it where it
    // belongs.
    ui_compoment.get<Text>("Coin/Text").setText(localText("board-income", {coins}));
}
