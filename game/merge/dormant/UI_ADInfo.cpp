/*
 * Fills a panel with figures from the player's data and shows or hides it with the shared panel
 * animation. The back button closes it through the same method that opens it.
 */
#include "game/merge/dormant/UI_ADInfo.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/data/OnlineTime.h"
#include "game/data/PlayerDate.h"
#include "game/ui/InputArea.h"
#include "game/ui/movements/AnimationControl.h"

UI_ADInfo::UI_ADInfo(Object& root) : UI_UIBase(root)
{
    InputArea::AttachGUIOnClick(root.get("Root_scale/Btn_back"), [this] {
        ShowHidePanel(false);
        PlayBtnSound();
    });
}

void UI_ADInfo::ShowHidePanel(bool isShow)
{
    // The figures are read before the box appears and aren't followed while it is open; showing it
    // again refreshes them.
    if (isShow)
        ChangeShowInfo();
    AnimationControl::Instance()->P_ShowHidePanelRoot(isShow, ui_compoment.get("Root_scale"),
                                                      ui_compoment.get<Image>("Img_mask"), ui_compoment,
                                                      PanelAnimType::Panel_CenterScale);
}

void UI_ADInfo::ChangeShowInfo() const
{
    const Object& box = ui_compoment.get("Root_scale");
    box.get<Text>("Txt_title").setText(std::to_string(PlayerDate::ADCOUNT()));
    // The time online is formatted for reading, unlike the plain counts around it.
    box.get<Text>("Txt_timer").setText(OnlineTime::secondUpMatch(OnlineTime::Instance().GetOnlineTime()));
    box.get<Text>("Txt_failed").setText(std::to_string(PlayerDate::mUIShowFailedCount));
    box.get<Text>("Txt_relive").setText(std::to_string(PlayerDate::mUIShowReliveCount));
    box.get<Text>("Txt_superstart").setText(std::to_string(PlayerDate::mUIShowSuperStartCount));
}
