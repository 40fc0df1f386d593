#pragma once

#include "game/app/dormant/AutoTimeBase.h"

// Counts down in game time, so it stands still with the game.
class AutoTimeCount : public AutoTimeBase
{
public:
    explicit AutoTimeCount(float time, Callback cb = {}) : OriginalTime(time), ResidueTime(time)
    {
        SetCallBack(std::move(cb));
    }

    bool Update(float SecTime) override;
    // The seconds left, whole.
    std::string Serialization() const override { return std::to_string(int(ResidueTime)); }
    void Deserialize(const std::string& data) override;

    // Reports when nothing is left, even if it has before.
    void ReduceTime(float time);
    void Reset() { SetResidueTime(OriginalTime); }
    void TotalReset(float Original);
    // A new duration that never makes the rest longer.
    void TempReset(float time);
    void SetResidueTime(float time);
    // Without a report.
    void SetFinish();

    bool CheckIsFinished() const { return IsFinished; }
    float GetResidueTime() const { return ResidueTime; }
    std::string GetReduceTimeInString() const { return ParseIntToTimeInHour(int(ResidueTime)); }

private:
    float OriginalTime;
    float ResidueTime;
    bool IsFinished = false;
};
