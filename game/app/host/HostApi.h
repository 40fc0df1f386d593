#pragma once

#include <string>
#include <vector>

// What the application around the game does for it. It answers by calling the SDKManager at the start of a
// tick.
class HostApi
{
public:
    virtual ~HostApi() = default;

    static HostApi& get();
    static void use(HostApi& host);

    // A rewarded video that was shown ends with exactly one of onCloseVideoSucceed and onCloseVideoFailed;
    // one that can't be shown ends with playshowFailed.
    virtual void adsShow() = 0;
    // Fetches the next video.
    virtual void adsLoad() = 0;
    // One is ready.
    virtual bool IsVideo() = 0;
    // The same for a break between two battles, which brings no reward and ends with onCloseInter.
    virtual void adsInterLoad() = 0;
    virtual void adsInterShow() = 0;

    virtual void startCrashReports(const std::string& id) = 0;
    virtual void startService(const std::string& key, const std::string& channel) = 0;
    virtual void serviceEvent(const std::string& id, const std::string& label) = 0;
    virtual void event(const std::string& name, const std::vector<std::string>& values) = 0;

    // Answered with a gift or a message.
    virtual void redeem(const std::string& code) = 0;
    virtual void vibrate(int style) = 0;

    // Empty where the device doesn't tell.
    virtual std::string deviceId() = 0;
    virtual std::string brand() = 0;
    // Throws without the player's permission.
    virtual std::string telephonyId() = 0;
};
