/*
 * Plays the host inside the game until HostApi::use names another one. A video becomes a screen
 * under the canvas, which pauses the game and reports its end through endVideo. Results go to
 * SDKManager by way of MainQueue, so that whoever asked is through before the answer comes.
 * Analytics go nowhere but into a short list in memory.
 */
#include "game/app/host/LocalHost.h"

#include <random>

#include "engine/assets/Assets.h"
#include "engine/core/MainQueue.h"
#include "engine/platform/Application.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/VideoScreen.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"

static constexpr size_t rememberedEvents = 200;

static HostApi* current = nullptr;

HostApi& HostApi::get()
{
    return current ? *current : LocalHost::Instance();
}

void HostApi::use(HostApi& host)
{
    // Keeps the address alone, so the host must outlive its use.
    current = &host;
}

LocalHost& LocalHost::Instance()
{
    static LocalHost host;
    return host;
}

// --- videos

// An impatient player closes a video after this time.
static constexpr float impatience = 1;

static void endVideo(bool watched)
{
    if (!watched)
        SDKManager::haiWaiClose();
    // The pause from ShowVideo ends here for a watched video and a closed one alike; the result
    // follows from the queue.
    Application::get().pause(false);
    MainQueue::get().post([watched] {
        if (!watched)
            return SDKManager::onCloseVideoFailed();
        SDKManager::PlayVideoSucceed();
        SDKManager::onCloseVideoSucceed();
    });
}

void LocalHost::adsShow()
{
    // A chosen ending holds for one request, then the player decides again. It is taken now, not
    // in the posted call, so a later SetNextVideo concerns the next request.
    const Ending ending = std::exchange(nextEnding, Ending::Player);
    if (ending == Ending::Silence)
        return;
    MainQueue::get().post([this, ending] {
        // Two taps at once ask for one video.
        if (screen)
            return;
        if (ending == Ending::Fail)
            SDKManager::playshowFailed();
        else
            ShowVideo(ending);
    });
}

void LocalHost::ShowVideo(Ending ending)
{
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    const std::string keyPath = bundles.LoadAssetBundle("host/video", false);
    const auto prefab = bundles.GetResource<Template>(keyPath, "video");
    Object* const canvas = World::get().find("Canvas");
    // Nothing is paused yet, so the failure needs no endVideo.
    if (!prefab || !canvas)
        return SDKManager::playshowFailed();

    screen = prefab->instantiate(canvas).component<VideoScreen>();
    screen->onClose = endVideo;
    if (ending == Ending::Close)
        screen->closesAfter = impatience;
    // Success waits for the seconds left on the screen, Close for one second; Player leaves
    // closesAfter as it was.
    if (ending == Ending::Succeed)
        screen->closesAfter = screen->SecondsLeft();

    Application::get().pause(true);
    SDKManager::ChangeTimeScale();
    SDKManager::haiwaiStart();
}

void LocalHost::adsInterShow()
{
    MainQueue::get().post([] { SDKManager::onCloseInter(); });
}

// --- analytics

void LocalHost::startService(const std::string& key, const std::string& channel)
{
    event("startService", {key, channel});
}

void LocalHost::serviceEvent(const std::string& id, const std::string& label)
{
    event(id, {label});
}

void LocalHost::event(const std::string& name, const std::vector<std::string>& values)
{
    events.push_back({name, values});
    // The 201st event pushes out the first. Service starts and service events land here too.
    if (events.size() > rememberedEvents)
        events.pop_front();
}

void LocalHost::redeem(const std::string&)
{
    // Nobody gives away codes for a game without a host.
    MainQueue::get().post([] { SDKManager::CDKEYCallBackFail(localText("code-invalid")); });
}

// --- the device

std::string LocalHost::deviceId()
{
    constexpr size_t length = 16;
    std::string id = Settings::get().getText("deviceId");
    // A full id stays as it is; a missing or shorter one is filled up to 16 characters.
    while (id.size() < length)
        id += "0123456789abcdef"[std::random_device()() % 16];
    Settings::get().set("deviceId", id);
    return id;
}

std::string LocalHost::telephonyId()
{
    throw std::runtime_error("this is no telephone");
}
