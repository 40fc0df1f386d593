/*
 * Runs down the wait of one chest kind with each call of Count, and announces the chest once it is
 * ready.
 */
#include "game/data/boxes/BoxTimer.h"

#include "game/data/boxes/PlayerBoxes.h"

// A crash costs a player at most this much of the wait.
static constexpr float saveSeconds = 5;

void BoxTimer::Count(float SecTime)
{
    HubBox& chest = PlayerBoxes::mBoxProp[size_t(box)];
    if (chest.WaitOpen || chest.Count <= 0)
        return;

    chest.CurTime -= SecTime;
    sinceSave += SecTime;
    if (sinceSave >= saveSeconds) {
        sinceSave = 0;
        PlayerBoxes::SaveBoxPropTimeDate(box);
    }
    if (chest.CurTime > 0)
        return;

    chest.WaitOpen = true;
    PlayerBoxes::SavemBoxPropWaitOpenDate(box);
    // What the chest holds is drawn before the hook runs, so that its listeners find it settled.
    PlayerBoxes::SaveBoxPropCoinStateDate(box);
    BoxTimer::Ripened(box);
}
