/*
 * Plans reminders through the host, for two kinds that differ only in their settings keys. AddPush
 * stores the day on which a reminder falls due and sends its text and moment to the host.
 * InFoPushVit compares that day with today and records whether the reminder has come true, which
 * then keeps AddPush quiet.
 */
#include "game/data/LocalPush.h"

#include "game/app/core/DateTime.h"
#include "game/app/core/Utils.h"
#include "game/app/host/HostApi.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/saving/StoredInt.h"

namespace {

constexpr int textCount = 3;

struct Keys
{
    const char* texts;
    const char* nextText;
    const char* isDone;
    const char* day;
    const char* month;
};

// In the order of PushType.
constexpr Keys allKeys[] = {
    {"push-vit-", "mVitPushIndex", "IsCompletePush", "PushSaveDay", "PushSaveMonth"},
    {"push-endless-", "mEndLessPushIndex", "IsCompleteEndlessPush", "PushEndlessSaveDay",
     "PushEndlessSaveMonth"},
};

} // namespace

void LocalPush::InFoPushVit(PushType type, bool isFull)
{
    const Keys& keys = allKeys[size_t(type)];
    const DateTime now = DateTime::Now();
    const bool isForToday = StoredInt(keys.day) == now.Day() && StoredInt(keys.month) == now.Month();
    StoredInt isDone(keys.isDone, {.most = 1});
    // Once set, the mark lasts for the rest of that day, even if isFull is false at the next
    // start. On any other day it goes back to 0.
    isDone = isForToday && (isDone == 1 || isFull);
}

void LocalPush::AddPush(PushType type, int64_t inSeconds)
{
    const Keys& keys = allKeys[size_t(type)];
    if (StoredInt(keys.isDone, {.most = 1}) == 1)
        return;
    // The day stored is the one when the reminder falls due: set at 23:00 for two hours later, it
    // is tomorrow's.
    const DateTime due = DateTime::Now().AddSeconds(double(inSeconds));
    Settings::get().set(keys.day, due.Day());
    Settings::get().set(keys.month, due.Month());

    StoredInt index(keys.nextText, {.most = textCount - 1});
    const std::string text = localText(keys.texts + std::to_string(index));
    // The texts go 0, 1, 2 and 0 again; the place in the row is kept in the settings and so
    // outlasts a restart.
    index = (index + 1) % textCount;
    // The host gets a point in time, in seconds, not a delay.
    const std::string moment = std::to_string(Utils::GetNowTimeStampSeconds() + inSeconds);
    log::guarded("AddPush", [&] { HostApi::get().event("AddPush", {text, moment}); });
}
