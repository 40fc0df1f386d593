#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/app/Listeners.h"
#include "game/app/core/Single.h"
#include "game/progression/expeditions/ExpeditionReward.h"
#include "game/progression/expeditions/LevelDate.h"

// The four expeditions. They count real seconds while the game runs, and catch up with the network's time
// whenever that moves.
class LevelDateManger : public Single<LevelDateManger>
{
public:
    enum class Share
    {
        Plain = 1,
        Doubled = 2,
    };

    // Reads the expeditions, or makes them for a new player. Until then none is counted.
    void Init();
    void Forget() { useLevelList.clear(); }
    void Run(float realSeconds);

    const std::vector<LevelDate>& Missions() const { return useLevelList; }
    const LevelDate& Mission(int id) const { return useLevelList.at(size_t(id - 1)); }
    const std::string& Icon(int id) const { return PlanOf(id).icon; }
    ExpeditionReward GetJiangli(int id) const;
    // Heroes near their highest level get no more from twice the reward.
    bool MayDouble(int id) const;

    // Only one that is ready.
    void OnclickStart(int id);
    // Gives the reward, if one waits, and makes the next stage ready.
    std::optional<ExpeditionReward> SureOnclick(int id, Share share);

    // With the expedition's id: its state or its time left is another; it has come back.
    Listeners<int> Changed;
    Listeners<int> Returned;

private:
    // What the stages of an expedition take and bring.
    struct Plan
    {
        std::string icon;
        std::array<int, LevelDate::stages> seconds{};
        std::array<int, LevelDate::stages> rewards{};

        template <class Visit> void Members(Visit visit)
        {
            visit("icon", icon);
            visit("seconds", seconds);
            visit("rewards", rewards);
        }
    };

    const Plan& PlanOf(int id) const { return plans.at(size_t(id - 1)); }
    void LoadLevel();
    void SaveLevel() const;
    bool IsSound(const LevelDate& stored, const LevelDate& fresh) const;
    void MakeReady(LevelDate& mission) const;
    int64_t NetworkNow() const;
    void IOS_UpdateTime();
    void CountDownTo(LevelDate& mission, int secondsLeft);

    std::vector<Plan> plans;
    std::vector<LevelDate> useLevelList;
    // For each of them: the part of a second that is not yet counted.
    std::vector<float> fractions;
    // Those that are found back when the list is read returned unseen, and aren't reported.
    bool isWatched = false;
    // The network's time as it was last read, and the seconds since.
    int64_t lastRead = 0;
    double sinceRead = 0;
};
