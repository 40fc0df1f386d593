/*
 * Keeps SDKManager's network time in milliseconds. SNTIME asks the page from the build settings
 * or, without one, takes the device's clock; both end in DownCallBack, which stores the time and
 * runs the calls left with ATC.
 */
#include <charconv>

#include "engine/core/MainQueue.h"
#include "engine/net/Http.h"
#include "engine/net/Network.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/TimeHosts.h"

static constexpr size_t digits = 10;

// In parts of a second.
static std::optional<int64_t> readTime(const std::string& text, int64_t perSecond)
{
    int64_t time = 0;
    const char* const end = text.data() + text.size();
    const auto [rest, error] = std::from_chars(text.data(), end, time);
    const bool isNumber = error == std::errc() && rest == end;
    // Divided just for the check; the result keeps its own unit.
    return isNumber && TimeHosts::IsCredible(time / perSecond) ? std::optional(time) : std::nullopt;
}

static std::vector<std::function<void()>> waiting;

void SDKManager::ATC(std::function<void()> call)
{
    waiting.push_back(std::move(call));
}

void SDKManager::DownCallBack(const std::optional<std::string>& page)
{
    const size_t equals = page ? page->find('=') : std::string::npos;
    if (equals == std::string::npos)
        return;
    const auto seconds = readTime(page->substr(equals + 1, digits), 1);
    if (!seconds)
        return;

    Synchronised_time = *seconds * 1000;
    // The list is emptied first, so a call that registers again waits for the next answer.
    for (const auto& call : std::exchange(waiting, {}))
        log::guarded("network time", call);
}

void SDKManager::SNTIME()
{
    static const std::string page = BuildSettings::Read().timePage;
    if (!page.empty()) {
        Http::get().read(page, DownCallBack);
        return;
    }
    MainQueue::get().post([] {
        // Takes the shape of a page: of 1700000000123 the first ten digits remain, which are the
        // seconds.
        if (Network::isReachable() && !TimeHosts::Instance().IsFirstAnswerDue())
            DownCallBack("t=" + std::to_string(Clock::get().deviceMilliseconds()));
    });
}

void SDKManager::SynchronisedTime(const std::string& milliseconds)
{
    // An unreadable text keeps the old time, and waiting calls aren't run.
    Synchronised_time = readTime(milliseconds, 1000).value_or(Synchronised_time);
}
