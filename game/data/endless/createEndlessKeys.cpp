/*
 * Gives each endless key that the settings lack its starting value. Keys that exist are left
 * alone, so calling it again undoes no progress.
 */
#include "game/data/endless/createEndlessKeys.h"

#include "engine/storage/Settings.h"
#include "game/data/endless/EndlessTickets.h"

// The values must agree with how the keys are read elsewhere: isPauseEndless 1 is no open run for
// EndlessTickets, and EndlessIsEnd 0 is State::Open for EndlessSeason.
static constexpr std::pair<const char*, int> numbers[] = {{"ticketTcount", EndlessTickets::MaxTicket},
                                                          {"isPauseEndless", 1},
                                                          {"EndlessIsEnd", 0},
                                                          {"MaxEndlessLevel", 0},
                                                          {"EndlessDefeat", 0},
                                                          {"savebuffLevel", 0},
                                                          {"dangqianguanqia", 1}};
static constexpr const char* lists[] = {"playbuffKey", "playTypeKey", "PlayListBuffKey", "bossListKey"};

void createEndlessKeys()
{
    Settings& settings = Settings::get();
    const auto create = [&](const char* key, auto value) {
        if (!settings.has(key))
            settings.set(key, value);
    };
    for (const auto& [key, value] : numbers)
        create(key, value);
    for (const char* const key : lists)
        create(key, "");
    // The literal's type is passed on to set(), so the f keeps this one a float.
    create("EndlessBasePrcent", 0.0f);
}
