/*
 * Compares the device's clock with a stored start and reports once when the duration has passed.
 * Only the start or the finished mark is saved, so time spent outside the game counts as well.
 */
#include "game/app/dormant/AutoTimeDate.h"

#include <stdexcept>

bool AutoTimeDate::Update(float)
{
    if (IsFinished)
        return true;
    const double elapsed = Elapsed();
    // The start lies in the future, so the clock was set back. The whole duration runs again from
    // now.
    if (elapsed < 0)
        CurTime = DateTime::Now();
    if (elapsed < OriginalTime)
        return false;
    // Marked before the report, so that a callback can reset it for another run.
    IsFinished = true;
    Report();
    return true;
}

void AutoTimeDate::Reset()
{
    IsFinished = false;
    CurTime = DateTime::Now();
}

void AutoTimeDate::TotalReset(float Original)
{
    OriginalTime = Original;
    Reset();
}

float AutoTimeDate::GetResidueTime() const
{
    return IsFinished ? 0 : float(OriginalTime - Elapsed());
}

std::string AutoTimeDate::Serialization() const
{
    // "1" is finished; otherwise "0-" is followed by the start, which Deserialize cuts off again
    // at two characters.
    return IsFinished ? "1" : "0-" + CurTime.Text();
}

void AutoTimeDate::Deserialize(const std::string& data)
{
    if (data == "1") {
        IsFinished = true;
        return;
    }
    const auto start = data.starts_with("0-") ? DateTime::Parse(data.substr(2)) : std::nullopt;
    if (!start)
        throw std::invalid_argument(data + " is no saved countdown");
    IsFinished = false;
    CurTime = *start;
    // A countdown that ran out in the meantime reports right here, so the callback has to be set
    // before.
    Update();
}
