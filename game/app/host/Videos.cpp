/*
 * Carries a rewarded video from the request to its end. PlayAds notes the place in `pending` and
 * asks the host, whose later calls are passed on to the handlers registered for that place.
 * Success, failure or a failed show clears `pending` and brings time and sound back. Breaks
 * between battles share the time and sound part but never touch `pending`.
 */
#include "engine/anim/Tween.h"
#include "game/app/Switches.h"
#include "game/app/TaskType.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/Utils.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/HostApi.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/saving/StoredInt.h"

struct Asker
{
    AdHandlers handlers;
    Handle<const Tracked> owner;
    bool isOwned = false;

    // An empty handle alone can't tell an owner that died from one that was never given, hence
    // isOwned.
    bool IsGone() const { return isOwned && !owner; }
};

static std::array<Asker, SdkTypeCount> askers;
// The place that waits for its video to end. A second request takes the first one's place.
static std::optional<SdkType> pending;
// Whether the player had muted the game, while a video keeps it silent.
static std::optional<bool> mutedBefore;

// Runs one step of a place's handlers. Without a place, a handler or a living owner it does
// nothing.
static void dispatch(std::optional<SdkType> place, std::function<void()> AdHandlers::*step)
{
    if (!place)
        return;
    const Asker& asker = askers[size_t(*place)];
    // A copy: the reward may offer the next video in the same place.
    if (const auto handler = asker.handlers.*step; handler && !asker.IsGone())
        log::guarded(Placement::Of(*place).adName, handler);
}

void SDKManager::SetAdHandlers(SdkType sdkType, AdHandlers handlers, const Tracked* owner)
{
    // Replaces whatever the place had before; there is one set of handlers for each.
    askers[size_t(sdkType)] = {std::move(handlers), owner, owner != nullptr};
}

void SDKManager::PlayAds(SdkType sdkType)
{
    // Only logged: the video is still shown, and at its end dispatch finds nobody to pay.
    if (const Asker& asker = askers[size_t(sdkType)]; !asker.handlers.Succeed || asker.IsGone())
        log::error(std::string("Nobody would pay for ") + Placement::Of(sdkType).adName);
    IsPause = true;
    // Set before the host is asked, since playshowFailed clears it again when the call fails.
    pending = sdkType;
    if (!log::guarded("adsShow", [] { HostApi::get().adsShow(); }))
        playshowFailed();
    Analyze::Instance().levelEvent("AdClick");
}

bool SDKManager::IsPlayVideo()
{
    return HostApi::get().IsVideo();
}

bool SDKManager::IsVideoPending()
{
    return pending.has_value();
}

void SDKManager::ShowInter()
{
    log::guarded("adsInterShow", [] {
        HostApi::get().adsInterLoad();
        HostApi::get().adsInterShow();
    });
}

// --- called by the host

void SDKManager::ChangeTimeScale()
{
    Utils::SetTimeScale(0);
    AudioShut();
}

void SDKManager::haiwaiStart()
{
    dispatch(pending, &AdHandlers::Start);
}

void SDKManager::haiWaiClose()
{
    // Needs `pending`, so the host has to call this before it reports success or failure;
    // afterwards there is no place left to tell.
    dispatch(pending, &AdHandlers::Close);
    log::guarded("adsLoad", [] { HostApi::get().adsLoad(); });
}

static void reportReward(SdkType type)
{
    const char* const event = Placement::Of(type).rewardEvent;
    if (!event)
        return;
    // Only the stamina video sends a number with its event; the others send an empty label.
    const bool countsVideos = type == SdkType::video_tili;
    SDKManager::ServiceLevelEvent(event,
                                  countsVideos ? std::to_string(Settings::get().getInt("watchvideo")) : "");
}

void SDKManager::onCloseVideoSucceed()
{
    // One video, one reward, whatever the host repeats.
    const std::optional<SdkType> watched = std::exchange(pending, std::nullopt);
    // Without a waiting place the name is empty. The count, the task and the analytics below still
    // go on, but no reward is paid.
    VideoWatched(watched ? Placement::Of(*watched).adName : "");
    StoredInt videoCount("videoCountNum");
    videoCount = videoCount + 1;

    Utils::SetTimeScale(1);
    AudioUp();

    TaskDeedDone(TaskType::eVideo, 1);
    Analyze::Instance().guanggaoShuangbei += 1;
    // The handler may ask for another video at once. That request survives, because `pending` was
    // emptied before and is not touched again here.
    dispatch(watched, &AdHandlers::Succeed);
    if (watched)
        reportReward(*watched);

    Analyze::Instance().levelEvent("AdImpression");
    SNTIME();
    lastTime = Synchronised_time;
}

void SDKManager::onCloseVideoFailed()
{
    // No handler runs here: a video that failed or was cut short pays nothing, and Close is told
    // by haiWaiClose.
    pending.reset();
    Utils::SetTimeScale(1);
    AudioUp();
}

void SDKManager::playshowFailed()
{
    onCloseVideoFailed();
    // No video took the player away, so his next return from the background is his own.
    IsPause = false;
    Tips(TipsType::Tips_ClickVideoBtn, localText("video-failed"));
}

void SDKManager::Tips(TipsType tipsType, const std::string& tips)
{
    // In the order of TipsType, whose value is the index.
    static constexpr const char* labels[] = {
        "Tips_ClickVideoBtn",  "Tips_PlayVideoFailed",   "Tips_CloseVideoFailed",         "Tips_ClickTaskBtn",
        "Tips_ClickSignInBtn", "Tips_ClickStartTaskBtn", "Tips_ClickReceiveAwardTaskBtn",
    };
    SDKManager::TipDue(tips);
    ServiceLevelEvent("TipsType", labels[size_t(tipsType)]);
}

// --- sound

void SDKManager::AudioShut()
{
    // A second call would store the silence made here as the player's own choice, and AudioUp
    // would then leave the game mute.
    if (mutedBefore)
        return;
    mutedBefore = Switches::mIsMute;
    Switches::mIsMute = true;
    GameAudio::CamreaAudioContro(true);
}

void SDKManager::AudioUp()
{
    // Nothing was silenced, or it was already undone, so the player's setting stays as it is.
    if (!mutedBefore)
        return;
    Switches::mIsMute = *mutedBefore;
    mutedBefore.reset();
    GameAudio::CamreaAudioContro(Switches::mIsMute);
}

void SDKManager::onCloseInter()
{
    Utils::SetTimeScale(1);
    AudioUp();
    BreakWatched();
    ServiceEvent("Close_Inter");
}
