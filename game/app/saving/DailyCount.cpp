/*
 * Keeps a count in the settings beside the day and month of its last Add. On another date Today
 * gives 0, and the old number stays stored until Add writes 1 over it.
 */
#include "game/app/saving/DailyCount.h"

#include "game/app/core/Global.h"
#include "game/app/saving/StoredInt.h"

static DateTime today()
{
    return Global::CheckServerTime() ? DateTime::Now() : Global::GetCurDateTime();
}

bool DailyCount::IsFromToday() const
{
    const DateTime now = today();
    const Settings& settings = Settings::get();
    return settings.getInt(dayKey) == now.Day() && settings.getInt(monthKey) == now.Month();
}

int DailyCount::Today() const
{
    return IsFromToday() ? int(StoredInt(key)) : 0;
}

void DailyCount::Add() const
{
    // Read before the new date is stored, or the old number would pass for today's.
    const int count = Today() + 1;
    const DateTime now = today();
    Settings& settings = Settings::get();
    settings.set(dayKey, now.Day());
    settings.set(monthKey, now.Month());
    settings.set(key, count);
}
