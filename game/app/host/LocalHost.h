#pragma once

#include <deque>

#include "engine/core/Handle.h"
#include "game/app/host/HostApi.h"

class VideoScreen;

// The host where there is none: a desktop, a script, a test.
class LocalHost : public HostApi
{
public:
    struct Event
    {
        std::string name;
        std::vector<std::string> values;
    };

    static LocalHost& Instance();

    // How the next video ends; Player leaves that to the player's hand.
    enum class Ending
    {
        Player,
        Succeed,
        Close,
        Fail,
        // It isn't even shown: whoever asked for that plays the host himself.
        Silence,
    };
    void SetNextVideo(Ending ending) { nextEnding = ending; }

    // What the game told about its player, the latest last.
    const std::deque<Event>& Events() const { return events; }
    void ForgetEvents() { events.clear(); }

    void adsShow() override;
    void adsLoad() override {}
    bool IsVideo() override { return nextEnding != Ending::Fail; }
    void adsInterLoad() override {}
    // Has none to show.
    void adsInterShow() override;
    void startCrashReports(const std::string& id) override { event("startCrashReports", {id}); }
    void startService(const std::string& key, const std::string& channel) override;
    void serviceEvent(const std::string& id, const std::string& label) override;
    void event(const std::string& name, const std::vector<std::string>& values) override;
    void redeem(const std::string& code) override;
    void vibrate(int) override {}
    // Made up once and stored: nothing is read that would tell who the player is.
    std::string deviceId() override;
    std::string brand() override { return ""; }
    std::string telephonyId() override;

private:
    void ShowVideo(Ending ending);

    Ending nextEnding = Ending::Player;
    engine::Handle<VideoScreen> screen;
    std::deque<Event> events;
};
