#pragma once

#include "game/app/panels/UIBase.h"

// While the player takes a break: on with the battle, from its beginning, or back to the hub. A video lets
// his troops hurry.
class GUI_PausePanel : public UIBase
{
public:
    // The battle screen offers the same video without this panel.
    static void Connect();
    static void Open();

    void Init() override;
    void OnEnter(const Paras& paras) override;

private:
    void ChangeVideoState();
    void OnClickPlayBtn();
    void OnClickBackBtn();
    void OnClickResetBtn();
    static void VideoSucceed();
};
