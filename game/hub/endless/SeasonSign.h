#pragma once

#include <cstdint>
#include <optional>

#include "engine/core/Handle.h"
#include "game/data/endless/EndlessSeason.h"

class GUI_CompoundPanel;

// Keeps the season's time, shows what is left of it, and greys the endless button while it is closed.
class SeasonSign : public engine::Tracked
{
public:
    explicit SeasonSign(GUI_CompoundPanel& hub);

    // Nothing without network time; the mode is open then.
    std::optional<EndlessSeason> Season();
    bool IsClosed();

    void Show();
    // Each tick while it is seen.
    void Run();

private:
    GUI_CompoundPanel& hub;
    // The network time as it was last seen, and the device's time at that moment.
    int64_t networkTime = 0;
    int64_t seenAt = 0;
    std::optional<int> shownSeconds;
};
