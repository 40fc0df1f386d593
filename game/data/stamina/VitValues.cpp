#include "game/data/stamina/VitValues.h"

#include "game/app/core/Global.h"
#include "game/app/core/StorageExtension.h"
#include "game/app/host/SDKManager.h"

namespace {

struct HostValue
{
    // Its names in the host's record and in the settings.
    const char* member;
    const char* key;
    int& variable;
    // The host counts time in minutes.
    int unit = 1;
    int own = variable;
};

// Anything else is a slip of the host's, which must not keep everybody from playing.
bool isSane(const Json& record, const char* member)
{
    const auto value = record.find(member);
    return value != record.end() && value->is_number_integer() && *value >= 1 && *value <= 10000;
}

} // namespace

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

    const bool isSent = !SDKManager::getGameString.empty() && !Global::CheckServerTime();
    const Json record = Json::parse(SDKManager::getGameString, nullptr, false);
    const bool isAccepted =
        isSent && std::ranges::all_of(values, [&](const HostValue& v) { return isSane(record, v.member); });

    Settings& settings = Settings::get();
    for (const HostValue& value : values) {
        if (isAccepted)
            settings.set(value.key, record[value.member].get<int>() * value.unit);
        const bool isHosts = isAccepted || !isSent;
        value.variable = isHosts ? settings.getInt(value.key, value.own) : value.own;
    }
}
