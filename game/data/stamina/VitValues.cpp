/*
 * Decides which stamina values and which clock the game uses. Choose goes through one table that
 * links each variable to its name in the host's record and its key in the settings, and picks the
 * host's new values, the stored ones or the game's own. Now follows the same mode, so the steps
 * are timed by the clock that belongs to the values.
 */
#include "game/data/stamina/VitValues.h"

#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/saving/StorageExtension.h"
#include "game/app/saving/StoredInt.h"

namespace {

struct HostValue
{
    // Its names in the host's record and in the settings.
    const char* member;
    const char* key;
    int& variable;
    // The host counts time in minutes.
    int unit = 1;
    // The game's own value, copied when the table is built in the first call of Choose, before
    // anything is overwritten. It must stay below variable, which it is initialised from.
    int own = variable;
};

// Anything beyond is a slip of the host's, which must not keep everybody from playing.
constexpr int most = 10000;

bool isSane(const Json& record, const char* member)
{
    const auto value = record.find(member);
    return value != record.end() && value->is_number_integer() && *value >= 1 && *value <= most;
}

} // namespace

int64_t VitValues::Now()
{
    const bool asksNetwork = type == Modetypes::morvask && !Global::CheckServerTime();
    return asksNetwork ? SDKManager::Synchronised_time / 1000 : Utils::GetNowTimeStampSeconds();
}

void VitValues::Choose()
{
    static const HostValue values[] = {
        {"defaultEnergy", "eMaxVit", MaxVit},
        {"levelReduce", "ereduce", reduce},
        {"adIncrease", "eadIncrease", adIncrease},
        {"increaseValue", "eincreasevalue", increasevalue},
        {"increaseInterval", "eonlineTimeNum", onlineTimeNum, 60},
        {"offlineValue", "eoffvaule", offvaule},
        {"offlineInterval", "eTimeQuantum", TimeQuantum, 60},
    };

    const bool asksHost = type == Modetypes::morvask;
    const bool isSent = asksHost && !SDKManager::getGameString.empty() && !Global::CheckServerTime();
    const Json record = StorageExtension::Parse(SDKManager::getGameString);
    // All or nothing: one member that is missing or out of range rejects the whole record.
    const bool isAccepted =
        isSent && std::ranges::all_of(values, [&](const HostValue& v) { return isSane(record, v.member); });

    for (const HostValue& value : values) {
        // Limits and values are in the variable's unit: an interval of 5 minutes is stored as 300
        // seconds, and its upper limit is 600000.
        StoredInt stored(value.key, {.least = 1, .most = most * value.unit, .initial = value.own});
        if (isAccepted)
            stored = record[value.member].get<int>() * value.unit;
        // If the host is asked but has sent nothing, the stored values count. A rejected record
        // brings back the game's own.
        const bool isHosts = isAccepted || (asksHost && !isSent);
        value.variable = isHosts ? int(stored) : value.own;
    }
}
