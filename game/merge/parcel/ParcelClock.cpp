/*
 * Sets the next parcel 180 game seconds ahead and stores a time stamp just as far ahead.
 */
#include "game/merge/parcel/ParcelClock.h"

#include "game/app/core/Utils.h"

static constexpr int parcelSeconds = 180;

void ParcelClock::Restart()
{
    dueAt = Clock::get().scaled() + parcelSeconds;
    expressShowTimer = Utils::GetNowTimeStampSeconds() + parcelSeconds;
}

bool ParcelClock::IsDue() const
{
    return Clock::get().scaled() >= dueAt;
}
