#pragma once

#include <functional>

#include "engine/anim/Tween.h"
#include "game/app/panels/UIBase.h"
#include "game/result/ResultVideo.h"

// The buttons that come when the keys have run out: the claim, and twice a video for three keys more.
class KeyOffer
{
public:
    KeyOffer(UIBase& panel, std::function<void()> addKeys);

    // For a new victory.
    void Reset();
    void Offer();
    void Withdraw();

private:
    void StopTweens();

    engine::Object& Btn_Succeed_Normal;
    engine::Object& Btn_Succeed_Key;
    // Where the claim stands when it isn't alone.
    const float besideKeys;
    ResultVideo video;
    engine::TweenHandle claimTween;
    engine::TweenHandle keyTween;
    int mCurClickVideoKeyCount = 0;
};
