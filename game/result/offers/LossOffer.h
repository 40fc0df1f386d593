#pragma once

#include "game/app/host/VideoOffer.h"
#include "game/app/panels/UIBase.h"

// A window for a player who keeps losing one level: a video eases his way. It takes all taps while it shows,
// and one answer.
class LossOffer : public UIBase
{
public:
    void Init() override;
    void OnEnter(const Paras& paras) override;

protected:
    LossOffer(const char* name, SdkType placement, VideoOffer offer);

private:
    virtual void VideoSucceed() = 0;
    virtual void Declined() {}

    // False when it was answered before.
    bool Close();

    const char* const name;
    const SdkType placement;
    const VideoOffer offer;
    bool isAnswered = true;
};
