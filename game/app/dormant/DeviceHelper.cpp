/*
 * Asks the host for facts about the device and keeps the answers in static strings for the rest of
 * the run. An empty string means not answered yet, so the host is asked again at the next call.
 */
#include "game/app/dormant/DeviceHelper.h"

#include "engine/platform/System.h"
#include "game/app/host/HostApi.h"

static std::string _deviceId;
static std::string _brand;
static std::string _adfa_imei;

std::string DeviceHelper::GetDeviceId()
{
    if (_deviceId.empty())
        _deviceId = HostApi::get().deviceId();
    return _deviceId;
}

std::string DeviceHelper::GetDeviceBrand()
{
    if (_brand.empty())
        _brand = HostApi::get().brand();
    // The substitute is kept like a real answer, so the host isn't asked for the brand again.
    if (_brand.empty())
        _brand = "unknown";
    return _brand;
}

std::string DeviceHelper::GetDeviceIDFAorIMEI()
{
    try {
        if (_adfa_imei.empty())
            _adfa_imei = HostApi::get().telephonyId();
    } catch (const std::exception&) {
        // Kept as well: after one refusal the host isn't asked again in this run.
        _adfa_imei = "no permission";
    }
    return _adfa_imei;
}

std::string DeviceHelper::GetSystemVersion()
{
    return System::version();
}
