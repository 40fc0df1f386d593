#pragma once

#include <functional>

#include "engine/anim/Tween.h"
#include "engine/scene/Component.h"

// Health in a single line: a hit lets it flash and shake, a layer lags behind, and it fades when nothing
// happens. Its children are the track "down", the layer "blood" and the line "up"; see
// parts/hud/slow-bar.xml.
class SlowHpBar : public engine::Behaviour
{
public:
    struct Callbacks
    {
        // With the health at which the line, and then the layer, has come to rest.
        std::function<void(int)> hpLerp;
        std::function<void(int)> bloodLerp;
        // The layer has run empty.
        std::function<void()> finish;
    };

    void update(float SecTime) override;

    void Init(int hp, int maxHp);
    void InitWithSub(int hp, int maxHp, int subvalue);
    void SubHp(int SubValue);
    void AddHp(int AddValue);
    void SetCallBack(Callbacks calls) { callbacks = std::move(calls); }
    bool CheckIsAnimation() const { return bloodRun.isRunning(); }

private:
    float Fill() const { return float(mCurValue) / float(mTotalValue); }
    void Jump();
    void HpShow(bool isShow);
    void BloodRests();

    Callbacks callbacks;
    int mTotalValue = 1;
    int mCurValue = 0;
    // Seconds until it fades.
    float shownFor = 0;
    engine::TweenHandle hpRun;
    engine::TweenHandle bloodRun;
    engine::TweenHandle fade;
};
