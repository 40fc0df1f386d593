#pragma once

#include "game/app/panels/UIBase.h"

// After the first loss of a battle: for a few seconds the player may choose to fight on. That is free a few
// times a day, and then a video pays for it.
class GUI_RelivePanel : public UIBase
{
public:
    // False when it can't be shown.
    static bool Open();

    void Init() override;
    void OnEnter(const Paras& paras) override;
    void Run(float SecTime) override;

    // Types the slogan onto the title, letter by letter.
    void ShowTxtAnim();

private:
    enum class Face
    {
        // While the panel comes in.
        Blank,
        // The very first relive is a gift.
        Gift,
        Free,
        Video,
    };
    static Face ChooseFace();
    void ShowFace(Face next);

    void OnClickReliveBtn();
    void OnClickBackBtn();
    void VideoSucceed();
    // False when the offer was over already.
    bool Close();

    Face face = Face::Blank;
    bool isOffered = false;
    float mCurReliveTime = 0;
};
