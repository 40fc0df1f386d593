#include "game/app/host/SDKManager.h"

#include "engine/platform/Input.h"
#include "engine/platform/System.h"
#include "game/app/dormant/DeviceHelper.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/HostApi.h"
#include "game/app/host/TimeHosts.h"
#include "game/data/PlayerDate.h"

static constexpr float maxSyTime = 30;

// Everything else reads the profile that this loads.
static constexpr int beforeAllOthers = -100;

SDKManager::SDKManager() : Monsigle(beforeAllOthers) {}

void SDKManager::wake()
{
    Monsigle::wake();
    log::guarded("analytics service", [] {
        const BuildSettings settings = BuildSettings::Read();
        HostApi::get().startService(settings.analyticsKey, settings.channel);
    });
    object().survivesScenes = true;
    PlayerDate::Init();
    Analyze::Instance().use_load("step", "2");
}

void SDKManager::start()
{
    SNTIME();
    PlayerDate::EventValueFirstDayOpenTwoGame();
}

void SDKManager::update(float SecTime)
{
    sytime += SecTime;
    if (sytime >= maxSyTime) {
        sytime = 0;
        SNTIME();
    }
    TimeHosts::Instance().Update();

    firstMinutes.Count(SecTime);
    if (PlayerDate::isEventValueFirstTouch && Input::get().wasPressed()) {
        Analyze::Instance().adsEvent_1("category", "new_user_main", "sub_category", "first_click");
        PlayerDate::SaveEventValueFirstTouch();
    }
}

void SDKManager::ServiceEvent(const std::string& eventID)
{
    ServiceLevelEvent(eventID, "");
}

void SDKManager::ServiceLevelEvent(const std::string& eventID, const std::string& label)
{
    log::guarded("service event", [&] { HostApi::get().serviceEvent(eventID, label); });
}

void SDKManager::ImpactFeedBack(int style)
{
    if (PlayerDate::mIsShake)
        log::guarded("vibration", [&] { HostApi::get().vibrate(style); });
}

std::map<std::string, std::string> SDKManager::InitDeviceModel()
{
    return {{"brand", DeviceHelper::GetDeviceBrand()},
            {"model", System::model()},
            {"platform", "Android"},
            {"system_version", ""}};
}

void SDKManager::PushCallBack()
{
    PlayerDate::isPushEnterGame = true;
}
