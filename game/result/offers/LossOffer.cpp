/*
 * Gives offer windows their buttons and video handlers, and lets one answer through. Init ties
 * them once, OnEnter reopens the question, and Close settles it for both the close button and the
 * reward.
 */
#include "game/result/offers/LossOffer.h"

#include "game/app/panels/ABUIManagerDepend.h"
#include "game/ui/InputArea.h"

LossOffer::LossOffer(const char* name, SdkType placement, VideoOffer offer)
    : name(name), placement(placement), offer(std::move(offer))
{
}

void LossOffer::Init()
{
    InputArea::AttachGUIOnClick(*this, "Btn_Video", [this] {
        // The tap itself doesn't count as an answer, so a video that brings no reward leaves the
        // offer open.
        if (isAnswered)
            return;
        PlayBtnSound();
        offer.Click();
        SDKManager::PlayAds(placement);
    });
    InputArea::AttachGUIOnClick(*this, "Btn_Close", [this] {
        if (!Close())
            return;
        PlayBtnSound();
        Declined();
    });
    const auto succeed = [this] {
        // A reward that arrives after the window was closed has no effect.
        if (Close())
            VideoSucceed();
    };
    SDKManager::SetAdHandlers(placement, offer.Handlers(succeed), this);
}

void LossOffer::OnEnter(const Paras& paras)
{
    isAnswered = false;
    resource->toFront();
    UIBase::OnEnter(paras);
    offer.Expose();
}

bool LossOffer::Close()
{
    if (std::exchange(isAnswered, true))
        return false;
    ABUIManagerDepend::Instance().CloseUI(name, false);
    return true;
}
