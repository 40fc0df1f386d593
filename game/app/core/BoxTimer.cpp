/*
 * Takes the passed seconds off the wait of one chest kind, which lives in PlayerDate's shared
 * records, until that chest is marked as ready.
 */
#include "game/app/core/BoxTimer.h"

#include "game/data/PlayerDate.h"

// A crash costs a player at most this much of the wait.
static constexpr float saveSeconds = 5;

void BoxTimer::Count(float SecTime)
{
    HubBox& chest = PlayerDate::mBoxProp[size_t(box)];
    // A chest that is ready already, or a kind whose Count is 0, leaves before the subtraction, so
    // its CurTime stands still.
    if (chest.WaitOpen || chest.Count <= 0)
        return;

    chest.CurTime -= SecTime;
    sinceSave += SecTime;
    if (sinceSave >= saveSeconds) {
        sinceSave = 0;
        PlayerDate::SaveBoxPropTimeDate(box);
    }
    if (chest.CurTime > 0)
        return;

    chest.WaitOpen = true;
    PlayerDate::SavemBoxPropWaitOpenDate(box);
    PlayerDate::SaveBoxPropCoinStateDate(box);
    BoxTimer::Ripened(box);
}
