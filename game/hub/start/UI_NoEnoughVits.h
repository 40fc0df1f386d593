#pragma once

#include "game/app/panels/UI_UIBase.h"

class GUI_CompoundPanel;

namespace engine {
class Text;
}

// Offers stamina for a video, a few times a day.
class UI_NoEnoughVits : public UI_UIBase
{
public:
    explicit UI_NoEnoughVits(GUI_CompoundPanel& hub);

    // From the stamina counter, or because a battle could not be paid.
    void OnClickShowVitContents();
    void ShowShortage();

private:
    // Keys of the title, and of the hint when no video is left for today.
    void Offer(const char* title, const char* usedUp);
    void ShowHideNoVitPanel(bool isShow);
    void ShowNumberText();
    void OnClickADRecv();
    void VitVideoSucceed();

    GUI_CompoundPanel& hub;
    engine::Text& Content;
    engine::Text& NumberText;
    engine::Object& Btn_adVit;
};
