#include "game/app/host/SDKManager.h"

#include "game/app/host/HostApi.h"

// Everything below reads the profile that this loads.
static constexpr int beforeAllOthers = -100;

SDKManager::SDKManager() : VintraSington<SDKManager>(beforeAllOthers) {}

void SDKManager::ServiceEvent(const std::string& eventID)
{
    ServiceLevelEvent(eventID, "");
}

void SDKManager::ServiceLevelEvent(const std::string& eventID, const std::string& label)
{
    log::guarded("service event", [&] { HostApi::get().serviceEvent(eventID, label); });
}
