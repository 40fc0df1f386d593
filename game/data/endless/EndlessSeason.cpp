#include "game/data/endless/EndlessSeason.h"

#include <optional>

#include "engine/storage/Settings.h"
#include "game/app/core/Global.h"

static constexpr int endTime = 60 * 60;
static constexpr int daysPerWeek = 7;
static constexpr double daySeconds = 24 * 60 * 60;

// The Friday on which the player's season ends.
static const char* const seasonKey = "EndlessSeason";

static DateTime nextFriday(const DateTime& now)
{
    const DateTime firstFriday(1970, 1, 2);
    const int daysGone = Global::DateDiff(now, firstFriday) % daysPerWeek;
    return now.Date().AddSeconds((daysPerWeek - daysGone) * daySeconds);
}

EndlessSeason::EndlessSeason(const DateTime& now) : now(now), refresh(nextFriday(now)) {}

int EndlessSeason::CountTwoNum() const
{
    return int(refresh.SecondsSince(now)) - endTime;
}

EndlessSeason::State EndlessSeason::Check() const
{
    Settings& settings = Settings::get();
    const std::optional<DateTime> joined = DateTime::Parse(settings.getText(seasonKey));
    // A later season was joined by a clock that was ahead.
    if (!joined || *joined > refresh)
        Join();

    State state = joined && *joined < refresh ? State::Due : State::Open;
    if (CountTwoNum() < 0)
        state = State::Closed;
    if (settings.getInt("EndlessIsEnd", -1) != int(state))
        settings.set("EndlessIsEnd", int(state));
    return state;
}

void EndlessSeason::Join() const
{
    Settings::get().set(seasonKey, refresh.Text());
    Settings::get().set("EndlessIsEnd", int(State::Open));
}
