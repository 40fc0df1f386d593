/*
 * Compares the date of the network time with the one stored at the last look, and on a change
 * refills the daily allowances and counts a day. The values live in Settings; DayNum is a copy for
 * the running game, renewed at each call of ModeAwardStart.
 */
#include "game/data/player/PlayerDays.h"

#include "engine/net/Network.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/player/PlayerLevels.h"

namespace {

// Sets a value only where there is none, so calling it at every start keeps the player's progress.
void createInt(const std::string& key, int value)
{
    if (!Settings::get().has(key))
        Settings::get().set(key, value);
}

void refill()
{
    Settings& settings = Settings::get();
    settings.set("SaoDangKey", PlayerDays::saoDangNum);
    settings.set("RewardGameNum", 0);
    settings.set("StartLevel", PlayerLevels::mPlayLevel);
}

} // namespace

void PlayerDays::ModeAwardStart()
{
    Settings& settings = Settings::get();
    StoredInt daysPlayed("firstDay", {.least = 1});
    createInt("firstDay", 1);
    createInt("RewardGameNum", 0);
    // Who begins without a connection has had a first day, too.
    if (!settings.has("webTimeThis") && !Network::isReachable())
        settings.set("webTimeThis", std::to_string(Utils::GetNowTimeStampMilliseconds()));

    if (SDKManager::Synchronised_time != 0) {
        const std::string now = std::to_string(SDKManager::Synchronised_time);
        // Without a stored time, now stands in for it. The dates are then equal, and firstDay
        // stays 1 on the first look.
        const std::string last = settings.getText("webTimeThis", now);
        // Any other date counts as one new day, however far away: after a week's absence
        // daysPlayed goes from 4 to 5.
        if (Global::StampToDateTime(last).Date() != Global::StampToDateTime(now).Date()) {
            refill();
            daysPlayed = daysPlayed + 1;
        }
        settings.set("webTimeThis", now);
    }
    DayNum = daysPlayed;
}

void PlayerDays::SetCurModeAwardType()
{
    createInt("StartLevel", 1);
    ModeChoice::CurModeType = ModeType::nomalType;
}
