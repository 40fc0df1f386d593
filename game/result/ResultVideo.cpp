/*
 * Ties a video's reward to an offer that can be used once. Offer raises the flag, Play starts the
 * video only while it stands, and Withdraw takes it down, either for the caller or right before
 * the reward.
 */
#include "game/result/ResultVideo.h"

#include "game/app/host/SdkType.h"
#include "game/app/panels/UIBase.h"

ResultVideo::ResultVideo(VideoOffer offer, std::function<void()> reward)
    : labels(std::move(offer)), reward(std::move(reward))
{
}

ResultVideo::ResultVideo(SdkType placement, std::function<void()> reward)
    : placement(placement), reward(std::move(reward))
{
}

void ResultVideo::Offer()
{
    isOffered = true;
    Answer(SdkType::video_chouJiang);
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
    if (labels)
        labels->Click();
    // Registers anew on every play, because another video may have taken over the placement since.
    Answer(placement);
    SDKManager::PlayAds(placement);
}

void ResultVideo::Answer(SdkType asked)
{
    const auto succeed = [this] {
        // The offer is withdrawn before the reward runs, so a repeated success pays nothing.
        if (Withdraw())
            reward();
    };
    SDKManager::SetAdHandlers(
        asked, labels ? labels->Handlers(succeed) : AdHandlers{.Succeed = succeed, .Start = {}, .Close = {}},
        this);
}
