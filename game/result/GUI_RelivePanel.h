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

private:
    enum class Face
    {
        // The very first relive is a gift.
        Gift,
        Free,
        Video,
    };
    void ShowFace();
    void ShowTime();

    void OnClickReliveBtn();
    void OnClickBackBtn();
    void Relive();

    Face face = Face::Gift;
    float mCurReliveTime = 0;
};
