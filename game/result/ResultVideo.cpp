#include "game/result/ResultVideo.h"

#include "game/app/panels/UIBase.h"

ResultVideo::ResultVideo(VideoOffer offer, std::function<void()> reward)
    : labels(std::move(offer)), reward(std::move(reward))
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
    labels.Click();
    SDKManager::SetAdHandlers(SdkType::End_VideoCoin, labels.Handlers([this] {
        if (Withdraw())
            reward();
    }));
    SDKManager::PlayAds(SdkType::End_VideoCoin);
}
