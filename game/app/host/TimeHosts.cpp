/*
 * Asks several hosts for their date header at once and hands each credible date to KnownDate.
 * Update starts a round when one is due, and Hear counts its answers down. When the first date is
 * known, or the last answer has failed, Hear has SDKManager read the network time.
 */
#include "game/app/host/TimeHosts.h"

#include <ctime>

#include "engine/core/KnownDate.h"
#include "engine/net/Http.h"
#include "engine/net/Network.h"
#include "game/app/host/SDKManager.h"

// In seconds.
static constexpr float patience = 5;
static constexpr double askEvery = 60 * 60;

void TimeHosts::GetBeijingTime()
{
    // Makes a round due at once, though Update still waits for open answers and for a network.
    nextAsk = 0;
    Update();
}

void TimeHosts::Update()
{
    const double now = Clock::get().real();
    if (answersDue > 0 || now < nextAsk || !Network::isReachable())
        return;
    // Moved on only when a round really starts, so without a network it stays due and begins on
    // the first tick that has one.
    nextAsk = now + askEvery;
    answersDue = hosts.size();
    for (const std::string& host : hosts)
        Http::get().readHeader(
            host, "date", [this](const std::optional<std::string>& date) { Hear(date); }, patience);
}

bool TimeHosts::IsFirstAnswerDue() const
{
    return answersDue > 0 && !KnownDate::now();
}

void TimeHosts::Hear(const std::optional<std::string>& date)
{
    // Taken before the count falls, to notice the one answer that ends the wait.
    const bool isFirst = IsFirstAnswerDue();
    --answersDue;
    if (const auto now = date ? GMTStrParse(*date) : std::nullopt)
        KnownDate::set(*now);
    if (isFirst && !IsFirstAnswerDue())
        SDKManager::SNTIME();
}

std::optional<int64_t> TimeHosts::GMTStrParse(const std::string& gmtStr)
{
    std::tm parts{};
    const char* const end = strptime(gmtStr.c_str(), "%a, %d %b %Y %H:%M:%S GMT", &parts);
    // Text left over after "GMT" is refused too.
    if (!end || *end)
        return std::nullopt;
    // timegm reads the parts as UTC; mktime would shift them by the device's time zone.
    const int64_t seconds = timegm(&parts);
    return IsCredible(seconds) ? std::optional(seconds * 1000) : std::nullopt;
}

bool TimeHosts::IsCredible(int64_t seconds)
{
    constexpr int64_t first = 1577836800; // 2020
    constexpr int64_t last = 4102444800;  // 2100
    return first <= seconds && seconds < last;
}
