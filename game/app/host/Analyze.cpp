/*
 * Turns what the player does into named events for the host, each with a plain list of texts.
 * Every report goes through send, which catches a failing host, so callers need no handling of
 * their own. Sights of a video, taps on one and use_active also remember when they were last sent,
 * and drop a repeat that follows too soon. The counters at the top are separate from that: they
 * live in the settings and send nothing.
 */
#include "game/app/host/Analyze.h"

#include "game/app/host/HostApi.h"
#include "game/app/saving/StoredInt.h"

using Text = const std::string&;

// The same tap or sight again within this time is not news.
static constexpr double repeatSeconds = 0.5;

AnalyzeCount::operator int() const
{
    // Reading can write: the 1 is stored first, so later reads and additions go on from it.
    if (!Settings::get().has(key))
        Settings::get().set(key, 1);
    return StoredInt(key);
}

AnalyzeCount& AnalyzeCount::operator+=(int value)
{
    // Goes straight to the stored number, not through the reading above, so a key that was never
    // written isn't given its 1 here.
    StoredInt count(key);
    count = count + value;
    return *this;
}

// False when the host failed; the game goes on as if nothing was said.
static bool send(const char* event, const std::vector<std::string>& values = {})
{
    return log::guarded(event, [&] { HostApi::get().event(event, values); });
}

static bool isRecent(double lastTime)
{
    // A negative time means that nothing was sent yet. After a report at 10.0 one at 10.4 is
    // recent, one at 10.5 no longer.
    return lastTime >= 0 && Clock::get().scaled() - lastTime < repeatSeconds;
}

void Analyze::user_new()
{
    send("user_new");
}

void Analyze::use_active(Text key, Text value)
{
    // The time is noted after a successful send, so a failed report may be tried again at once.
    // Key and value aren't compared: another pair within the time is dropped too.
    if (!isRecent(activeTime) && send("use_active", {key, value}))
        activeTime = Clock::get().scaled();
}

void Analyze::useActive()
{
    send("useActive");
}

void Analyze::use_load(Text key, Text value)
{
    send("use_load", {key, value});
}

void Analyze::use_lv1_up(Text key, Text value, Text key1, Text value1)
{
    send("use_lv1_up", {key, value, key1, value1});
}

void Analyze::user_guid(Text key, Text value)
{
    send("user_guid", {key, value});
}

void Analyze::levelEvent(Text value)
{
    send("levelEvent", {value});
}

void Analyze::useSetLevel(Text level)
{
    // The host gets this name, not the method's; the same holds for Use_qiangHua and Use_action.
    send("Use_Level", {level});
}

void Analyze::UseQiangHua(Text intensify_free_update)
{
    send("Use_qiangHua", {intensify_free_update});
}

void Analyze::actEvent(Text value)
{
    send("actEvent", {value});
}

void Analyze::interstitialVideo()
{
    send("interstitialVideo");
}

void Analyze::adsEvent(Text key, Text value)
{
    send("adsEvent", {key, value});
}

void Analyze::adsEvent_1(Text key, Text value, Text key1, Text value1)
{
    send("adsEvent_1", {key, value, key1, value1});
}

void Analyze::Useractionevent(Text soidlder, Text levelId, Text result, Text frontbuff, Text pausebuff,
                              Text stage_time, Text if_retry, Text score, Text ifadjust, Text expedite_time)
{
    // The values travel without their names, so the host can tell them apart by their position
    // alone.
    send("Use_action", {soidlder, levelId, result, frontbuff, pausebuff, stage_time, if_retry, score,
                        ifadjust, expedite_time});
}

void Analyze::exposeVideoEvent(Text main, Text sub, Text type, Text name, Text num)
{
    const bool countsAlways = sub == "soilder_task" || sub == "re_sign_reward";
    // Just the last sight is remembered. Offers A, B and A again, 0.2 seconds apart, are all sent,
    // because the second A is compared with B.
    if (!countsAlways && type == exportType && sub == exportSub && isRecent(exposetime))
        return;
    if (!send("exposeVideoEvent", {main, sub, type, name, num}))
        return;
    exposetime = Clock::get().scaled();
    exportType = type;
    exportSub = sub;
}

void Analyze::clickVideoEvent(Text main, Text sub, Text type, Text name, Text num, Text id)
{
    // A dropped tap doesn't move clickTime: of taps at 5.0, 5.3 and 5.6 the first and the third
    // are sent.
    if (type == clickType && isRecent(clickTime))
        return;
    if (!send("clickVideoEvent", {main, sub, type, name, num, id}))
        return;
    clickTime = Clock::get().scaled();
    clickType = type;
}

void Analyze::playVideoEvent(Text main, Text sub, Text type, Text name, Text num, Text id)
{
    send("playVideoEvent", {main, sub, type, name, num, id});
}

void Analyze::closeVideoEvent(Text main, Text sub, Text type, Text name, Text num, Text id)
{
    send("closeVideoEvent", {main, sub, type, name, num, id});
}

void Analyze::SuccerVideoEvent(Text main, Text sub, Text type, Text name, Text num, Text id)
{
    send("SuccerVideoEvent", {main, sub, type, name, num, id});
}

void Analyze::consumeCoinEvent(Text _category, Text category, Text sub, Text name, Text num, Text cost,
                               Text type)
{
    send("consumeCoinEvent", {_category, category, sub, name, num, cost, type});
}

void Analyze::gainCoinEvent(Text currency, Text _category, Text sub, Text type, Text value, Text num)
{
    send("gainCoinEvent", {currency, _category, sub, type, value, num});
}
