/*
 * Takes each tick off the time that is left and reports when none remains. After that, Update only
 * answers true until a reset or a new rest starts it again.
 */
#include "game/app/dormant/AutoTimeCount.h"

bool AutoTimeCount::Update(float SecTime)
{
    if (!IsFinished)
        ReduceTime(SecTime);
    return IsFinished;
}

void AutoTimeCount::ReduceTime(float time)
{
    // A negative time would make the rest longer.
    if (time < 0)
        return;
    ResidueTime -= time;
    if (ResidueTime > 0)
        return;
    // Finished before the report, so a callback may call Reset and the new run stays; Update then
    // returns false.
    SetFinish();
    Report();
}

void AutoTimeCount::TotalReset(float Original)
{
    OriginalTime = Original;
    Reset();
}

void AutoTimeCount::TempReset(float time)
{
    OriginalTime = time;
    // With 10 s left, a new duration of 20 keeps the 10, and one of 5 cuts it to 5.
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
    // After SetResidueTime, which clears the mark. A stored 0 comes back as finished, without a
    // report.
    IsFinished = seconds <= 0;
}
