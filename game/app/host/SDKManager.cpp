/*
 * Starts the host's service, keeps the network time fresh and feeds the clocks that run with the
 * game. Requests from the game to the host pass through log::guarded, so a failing host doesn't
 * stop the caller.
 */
#include "game/app/host/SDKManager.h"

#include "engine/platform/System.h"
#include "game/app/Switches.h"
#include "game/app/dormant/DeviceHelper.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/HostApi.h"
#include "game/app/host/TimeHosts.h"

static constexpr float maxSyTime = 30;

// The network is asked for the date before anything else begins.
static constexpr int beforeAllOthers = -100;

SDKManager::SDKManager() : Monsigle(beforeAllOthers) {}

void SDKManager::wake()
{
    Monsigle::wake();
    // Reading the settings is guarded too, so a broken build file doesn't keep the rest of wake
    // from running.
    log::guarded("analytics service", [] {
        const BuildSettings settings = BuildSettings::Read();
        HostApi::get().startService(settings.analyticsKey, settings.channel);
    });
    object().survivesScenes = true;
}

void SDKManager::start()
{
    SNTIME();
}

void SDKManager::update(float SecTime)
{
    sytime += SecTime;
    if (sytime >= maxSyTime) {
        // The surplus is dropped: 30.01 seconds begin again at 0, not at 0.01.
        sytime = 0;
        SNTIME();
    }
    TimeHosts::Instance().Update();
    firstMinutes.Count(SecTime);
}

void SDKManager::ServiceEvent(const std::string& eventID)
{
    ServiceLevelEvent(eventID, "");
}

void SDKManager::ServiceLevelEvent(const std::string& eventID, const std::string& label)
{
    log::guarded("service event", [&] { HostApi::get().serviceEvent(eventID, label); });
}

void SDKManager::CGNKY(const std::string& code)
{
    log::guarded("gift code", [&] { HostApi::get().redeem(code); });
}

void SDKManager::ImpactFeedBack(int style)
{
    // With the switch off the host isn't even asked.
    if (Switches::mIsShake)
        log::guarded("vibration", [&] { HostApi::get().vibrate(style); });
}

std::map<std::string, std::string> SDKManager::InitDeviceModel()
{
    return {{"brand", DeviceHelper::GetDeviceBrand()},
            {"model", System::model()},
            {"platform", "Android"},
            {"system_version", ""}};
}
