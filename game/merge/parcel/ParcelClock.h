#pragma once

#include "game/app/core/Single.h"
#include "game/app/saving/StoredTime.h"

// The wait for the next parcel. It goes on during battles and stands still during a video.
class ParcelClock : public Single<ParcelClock>
{
public:
    // At the start of the game, and whenever a parcel was collected, due or not.
    void Restart();
    // The parcel is due at once.
    void CutShort() { dueAt = 0; }
    bool IsDue() const;

private:
    // In the game's seconds.
    double dueAt = 0;
    StoredTime expressShowTimer{"expressShowTimer"};
};
