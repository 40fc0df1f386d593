#include "game/app/host/LocalHost.h"

#include "game/app/panels/LocalizationManager.h"

static constexpr size_t rememberedEvents = 200;

static HostApi* current = nullptr;

HostApi& HostApi::get()
{
    return current ? *current : LocalHost::Instance();
}

void HostApi::use(HostApi& host)
{
    current = &host;
}

LocalHost& LocalHost::Instance()
{
    static LocalHost host;
    return host;
}

void LocalHost::adsShow() {}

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
    if (events.size() > rememberedEvents)
        events.pop_front();
}

void LocalHost::redeem(const std::string&) {}
