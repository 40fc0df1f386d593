/*
 * Plays a video and, once it succeeds, counts it before it hands over the reward.
 */
#include "game/hud/endless/endlessVideo.h"

#include "game/app/host/SDKManager.h"
#include "game/app/panels/UIBase.h"
#include "game/data/PlayerDate.h"

void playEndlessVideo(SdkType place, const Tracked& asker, std::function<void()> reward)
{
    // A handle tells whether the asker still exists when the video ends; without it, a late reward
    // could reach a destroyed object.
    const auto succeed = [asker = Handle<const Tracked>(&asker), reward = std::move(reward)] {
        PlayerDate::EndLess_OnceVideoSucceed();
        if (asker)
            reward();
    };
    UIBase::PlayBtnSound();
    SDKManager::SetAdHandlers(place, {.Succeed = succeed, .Start = {}, .Close = {}});
    SDKManager::PlayAds(place);
}
