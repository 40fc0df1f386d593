/*
 * Schedules one measurement of the frame rate on the battle's clock and notes in the settings that
 * it was sent, so that later battles skip it.
 */
#include "game/enemy/siege/PassFps.h"

#include "engine/render/SpeedWatch.h"
#include "game/app/host/SDKManager.h"
#include "game/army/stage/BattleClock.h"

static constexpr const char* reportedKey = "SetPassFps";
// By then both armies are on the field.
static constexpr float untilReport = 25;

void PassFps(BattleClock& clock)
{
    if (Settings::get().getInt(reportedKey) != 0)
        return;
    // The mark is set in the callback, so a report that never came due is tried again.
    clock.After(untilReport, [] {
        Settings::get().set(reportedKey, 1);
        SDKManager::ServiceLevelEvent("FPS", std::to_string(SpeedWatch::picturesPerSecond()));
    });
}
