/*
 * Counts a span of time down in Update, which reports when it runs out and afterwards just returns
 * true while IsFinished stays set.
 */
#include "game/app/timers/AutoTimeCount.h"

bool AutoTimeCount::Update(float SecTime)
{
    if (IsFinished)
        return true;
    ResidueTime -= SecTime;
    if (ResidueTime > 0)
        return false;
    SetFinish();
    Report();
    return true;
}

void AutoTimeCount::TotalReset(float Original)
{
    OriginalTime = Original;
    Reset();
}

void AutoTimeCount::TempReset(float time)
{
    OriginalTime = time;
    // A longer time leaves the rest alone: with 10 left, 5 cuts it to 5 and 20 keeps 10.
    ResidueTime = std::min(ResidueTime, time);
}

void AutoTimeCount::SetResidueTime(float time)
{
    ResidueTime = std::min(time, OriginalTime);
    IsFinished = false;
}

void AutoTimeCount::SetFinish()
{
    ResidueTime = 0;
    IsFinished = true;
}

void AutoTimeCount::Deserialize(const std::string& data)
{
    const int seconds = std::stoi(data);
    SetResidueTime(float(seconds));
    // Comes last, because SetResidueTime clears the flag; "0" loads as finished, without another
    // report.
    IsFinished = seconds <= 0;
}
