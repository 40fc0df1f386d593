/*
 * Changes the chests in mBoxProp and has each changed field stored under the entry name of its
 * kind. The field is changed first, because the write is given only a name and no value. BoxTimer
 * counts the wait down; the code here sets it to its full length, shortens it and moves on to the
 * next chest.
 */
#include "game/data/boxes/PlayerBoxes.h"

#include <algorithm>

#include "game/data/TutorialProgress.h"
#include "game/data/saving/SaveEntries.h"

namespace {

void write(int box, const char* ordinary, const char* deluxe)
{
    SaveEntries::Write(box == 0 ? ordinary : deluxe);
}

} // namespace

void PlayerBoxes::AddBox(int box, int level)
{
    HubBox& chest = mBoxProp[box];
    // Asked before the count goes up: a chest that joins others must not restart the wait of the
    // first.
    if (chest.Count <= 0)
        chest.CurTime = chest.MaxTime;
    chest.Level.push_back(level);
    ChangeBoxPropCount(box, 1);
    SaveBoxPropTimeDate(box);
    SavemBoxPropLevelDate(box);
}

void PlayerBoxes::ShortenBoxWait(int box, float seconds)
{
    // At 0 the chest is not ready yet; the next BoxTimer::Count sets WaitOpen and draws what it
    // holds.
    mBoxProp[box].CurTime = std::max(mBoxProp[box].CurTime - seconds, 0.0f);
    SaveBoxPropTimeDate(box);
}

void PlayerBoxes::RemoveOpenedBox(int box)
{
    HubBox& chest = mBoxProp[box];
    chest.WaitOpen = false;
    chest.CurTime = chest.MaxTime;
    if (!chest.Level.empty())
        chest.Level.erase(chest.Level.begin());
    ChangeBoxPropCount(box, -1);
    SaveBoxPropTimeDate(box);
    SavemBoxPropWaitOpenDate(box);
    SavemBoxPropLevelDate(box);
}

void PlayerBoxes::ChangeBoxPropCount(int box, int count)
{
    mBoxProp[box].Count += count;
    write(box, "SaveBoxProp0CountDate", "SaveBoxProp1CountDate");
}

void PlayerBoxes::SaveBoxPropTimeDate(int box)
{
    write(box, "SaveBoxProp0CurTimeDate", "SaveBoxProp1CurTimeDate");
}

void PlayerBoxes::SavemBoxPropWaitOpenDate(int box)
{
    write(box, "SavemBoxProp0WaitOpenDate", "SavemBoxProp1WaitOpenDate");
}

void PlayerBoxes::SavemBoxPropLevelDate(int box)
{
    write(box, "SavemBoxProp0LevelDate", "SavemBoxProp1LevelDate");
}

void PlayerBoxes::SaveBoxPropCoinStateDate(int box)
{
    const bool isLesson = TutorialProgress::Step() < TutorialStep::Done;
    // Every call draws anew, so one chest gets one call. After the lessons, coins come up half the
    // time.
    mBoxProp[box].CoinState = isLesson || Random::game().range(0, 2) == 0;
    write(box, "SavemBoxProp0CoinStateDate", "SavemBoxProp1CoinStateDate");
}
