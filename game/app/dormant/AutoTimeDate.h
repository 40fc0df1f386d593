#pragma once

#include "game/app/core/DateTime.h"
#include "game/app/dormant/AutoTimeBase.h"

// Counts down by the device's clock, so it also runs while the game doesn't. A clock that was set back starts
// it anew.
class AutoTimeDate : public AutoTimeBase
{
public:
    explicit AutoTimeDate(float time, Callback cb = {}) : OriginalTime(time) { SetCallBack(std::move(cb)); }

    bool Update(float = 0) override;
    std::string Serialization() const override;
    void Deserialize(const std::string& data) override;

    void Reset();
    void TotalReset(float Original);
    // Without a report.
    void SetFinish() { IsFinished = true; }

    bool CheckIsFinished() const { return IsFinished; }
    // Below zero when it is overdue and was not updated yet.
    float GetResidueTime() const;
    std::string GetReduceTimeInMinute() const { return ParseIntToTimeInMinute(int(GetResidueTime())); }
    std::string GetReduceTimeInString() const { return ParseIntToTimeInHour(int(GetResidueTime())); }

private:
    double Elapsed() const { return DateTime::Now().SecondsSince(CurTime); }

    float OriginalTime;
    bool IsFinished = false;
    DateTime CurTime = DateTime::Now();
};
