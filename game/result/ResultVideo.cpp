#include "game/result/ResultVideo.h"

#include "game/app/panels/UIBase.h"

ResultVideo::ResultVideo(VideoOffer offer, std::function<void()> reward)
    : labels(std::move(offer)), reward(std::move(reward))
{
}

ResultVideo::ResultVideo(SdkType placement, std::function<void()> reward)
    : placement(placement), reward(std::move(reward))
{
}

bool ResultVideo::Withdraw()
{
    return std::exchange(isOffered, false);
}

void ResultVideo::Play()
{
    if (!isOffered)
        return;
    UIBase::PlayBtnSound();
    const auto succeed = [this] {
        if (Withdraw())
            reward();
    };
    if (labels)
        labels->Click();
    SDKManager::SetAdHandlers(placement, labels ? labels->Handlers(succeed)
                                                : AdHandlers{.Succeed = succeed, .Start = {}, .Close = {}});
    SDKManager::PlayAds(placement);
}
