/*
 * Takes each expedition through a circle: ready, under way, back with its reward, then ready at
 * the next stage. Init reads the plans and the stored list, and has to run before any call that
 * takes an id. Run counts the seconds off between two reads of the network's time, and
 * IOS_UpdateTime corrects that count after a new read. Both end in CountDownTo, which turns an
 * expedition with no time left into one that waits for SureOnclick. Ids start at 1 and stand for
 * places in the list.
 */
#include "game/progression/expeditions/LevelDateManger.h"

#include <algorithm>

#include "game/app/host/SDKManager.h"
#include "game/data/ConfigTable.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/progression/rewards.h"

static const std::string levelDatekey = "levelDatekey";

// Its last stage brings a ticket, too.
static constexpr int ticketMission = 2;
// This one raises the board's first two kinds of heroes, the next one the other two.
static constexpr int firstHeroMission = 3;
static constexpr int kindsOfMission = 2;

// --- storage

void LevelDateManger::Init()
{
    isWatched = false;
    // MakeReady takes its times from the plans, so these come before the list; the fractions need
    // the list's length, and the catch-up needs all of them.
    plans = ConfigTable<Plan>("ExpeditionConfig", "missions");
    LoadLevel();
    fractions.assign(useLevelList.size(), 0);
    IOS_UpdateTime();
    isWatched = true;
}

// Empty when there are none that can be read.
static std::vector<LevelDate> storedMissions()
{
    // Text that can't be parsed and a missing list both end in the empty result, so every
    // expedition then begins anew.
    try {
        return StorageExtension::Parse(Settings::get().getText(levelDatekey)).at("useLevelList");
    } catch (const Json::exception&) {
        return {};
    }
}

// A damaged expedition begins anew; the others go on.
void LevelDateManger::LoadLevel()
{
    const std::vector<LevelDate> stored = storedMissions();
    useLevelList = ConfigTable<LevelDate>("BossInfoConfig", "levelDateList");
    for (size_t i = 0; i < useLevelList.size(); ++i)
        if (i < stored.size() && IsSound(stored[i], useLevelList[i]))
            useLevelList[i] = stored[i];
        else
            MakeReady(useLevelList[i]);
}

// Compares a stored expedition with the table's entry at the same place. An EndTime above 0 also
// keeps the division for the progress bar valid.
bool LevelDateManger::IsSound(const LevelDate& stored, const LevelDate& fresh) const
{
    const auto isWithin = [](int value, int least, int most) { return least <= value && value <= most; };
    const bool hasKind = fresh.PlayId == 0 ? stored.PlayId == 0 : isWithin(stored.PlayId, 1, kindsOfMission);
    return stored.LevelId == fresh.LevelId && isWithin(stored.levelCount, 1, LevelDate::stages) && hasKind &&
           stored.EndTime > 0 && isWithin(stored.levelTime, 0, stored.EndTime) &&
           stored.synchronisedTime >= 0 && !(stored.Is_start && stored.IsLingqu);
}

void LevelDateManger::SaveLevel() const
{
    Settings::get().set(levelDatekey, Json{{"useLevelList", useLevelList}}.dump());
}

// --- time

// The network's time is read only twice a minute, which is too coarse for an expedition of ten seconds.
int64_t LevelDateManger::NetworkNow() const
{
    const int64_t read = SDKManager::Synchronised_time;
    // In milliseconds: 2.5 seconds after a read, 2500 are added. A read that Run hasn't seen yet
    // gets nothing, as sinceRead still counts from the one before.
    return read + (read == lastRead ? int64_t(sinceRead * 1000) : 0);
}

void LevelDateManger::Run(float realSeconds)
{
    sinceRead += double(realSeconds);
    if (lastRead != SDKManager::Synchronised_time) {
        // Noted before the catch-up, so that NetworkNow starts from the new read.
        lastRead = SDKManager::Synchronised_time;
        sinceRead = 0;
        if (std::ranges::any_of(useLevelList, &LevelDate::Is_start))
            IOS_UpdateTime();
    }

    for (size_t i = 0; i < useLevelList.size(); ++i) {
        LevelDate& mission = useLevelList[i];
        if (!mission.Is_start)
            continue;
        fractions[i] += realSeconds;
        if (fractions[i] >= 1) {
            // The rest is kept: 0.9 and a frame of 0.2 make 1.1, which counts one second and
            // leaves 0.1.
            fractions[i] -= 1;
            CountDownTo(mission, mission.levelTime - 1);
        }
    }
}

// The time left never grows, whatever the clock says.
void LevelDateManger::IOS_UpdateTime()
{
    // With 40 of 60 seconds left, a start that lies in the future is moved to 20 seconds ago.
    for (LevelDate& mission : useLevelList) {
        // After a clock that was ahead, it goes on from what was left.
        if (lastRead != 0 && mission.synchronisedTime > NetworkNow())
            mission.synchronisedTime = NetworkNow() - int64_t(mission.EndTime - mission.levelTime) * 1000;
        // With an EndTime of 60 and a start 25 seconds ago, 35 are left: a levelTime of 40 falls
        // to 35, one of 30 stays.
        const int64_t left = mission.EndTime - (NetworkNow() - mission.synchronisedTime) / 1000;
        if (mission.Is_start && left < mission.levelTime)
            CountDownTo(mission, int(std::max<int64_t>(left, 0)));
    }
    SaveLevel();
}

void LevelDateManger::CountDownTo(LevelDate& mission, int secondsLeft)
{
    mission.levelTime = std::max(secondsLeft, 0);
    if (mission.levelTime == 0) {
        // Settled and stored before Returned is told, so a listener that claims at once finds the
        // reward waiting.
        mission.Is_start = false;
        mission.IsLingqu = true;
        SaveLevel();
        if (isWatched)
            SDKManager::ServiceEvent("MerTask_Complete");
        Returned.Tell(mission.LevelId);
    }
    Changed.Tell(mission.LevelId);
}

// --- stages

void LevelDateManger::MakeReady(LevelDate& mission) const
{
    mission.levelTime = mission.EndTime = PlanOf(mission.LevelId).seconds.at(size_t(mission.levelCount - 1));
    mission.Is_start = false;
    mission.IsLingqu = false;
    mission.synchronisedTime = NetworkNow();
}

void LevelDateManger::OnclickStart(int id)
{
    LevelDate& mission = useLevelList.at(size_t(id - 1));
    if (mission.Is_start || mission.IsLingqu)
        return;
    MakeReady(mission);
    // Has to follow MakeReady, which clears the flag and stamps the time from which the stage
    // runs.
    mission.Is_start = true;
    fractions[size_t(id - 1)] = 0;
    SaveLevel();
    SDKManager::ServiceEvent("MerTask_Start");
    Changed.Tell(id);
}

// Expedition 3 with PlayId 1 raises kind 0; expedition 4 with PlayId 2 raises (4 - 3) * 2 + 2 - 1
// = 3.
ExpeditionReward LevelDateManger::GetJiangli(int id) const
{
    const LevelDate& mission = Mission(id);
    ExpeditionReward reward;
    reward.amount = PlanOf(id).rewards.at(size_t(mission.levelCount - 1));
    reward.hasTicket = id == ticketMission && mission.levelCount == LevelDate::stages;
    if (id >= firstHeroMission)
        reward.heroKind = (id - firstHeroMission) * kindsOfMission + mission.PlayId - 1;
    return reward;
}

bool LevelDateManger::MayDouble(int id) const
{
    const ExpeditionReward reward = GetJiangli(id);
    // With 2 levels as the reward and 2 missing to the highest, the plain reward already gets
    // there, so the answer is no. Coins may always be doubled.
    return !reward.heroKind || ArmyLevels::Of(*reward.heroKind) + reward.amount < ArmyLevels::highest;
}

std::optional<ExpeditionReward> LevelDateManger::SureOnclick(int id, Share share)
{
    LevelDate& mission = useLevelList.at(size_t(id - 1));
    if (!mission.IsLingqu)
        return std::nullopt;
    // Worked out before PlayId and levelCount change, as both decide it.
    ExpeditionReward reward = GetJiangli(id);
    // Only the amount grows; a ticket stays a single one.
    reward.amount *= int(share);

    if (reward.heroKind)
        mission.PlayId = 1 + Random::game().range(0, kindsOfMission);
    // Stages go 1, 2, 3 and back to 1.
    mission.levelCount = mission.levelCount % LevelDate::stages + 1;
    // The expedition leaves its waiting state before anything is paid, so a second claim finds
    // nothing.
    MakeReady(mission);
    SaveLevel();

    if (reward.hasTicket)
        EndlessTickets::Add(1);
    if (reward.heroKind)
        ArmyLevels::RaiseTo(*reward.heroKind, ArmyLevels::Of(*reward.heroKind) + reward.amount);
    else
        payCoins(reward.amount, vec3(0));
    Changed.Tell(id);
    return reward;
}
