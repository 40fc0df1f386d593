#include "game/data/endless/EndlessSeason.h"

#include <optional>

#include "engine/storage/Settings.h"
#include "game/app/core/Global.h"

static constexpr int endTime = 60 * 60;
static constexpr int daysPerWeek = 7;
static constexpr double daySeconds = 24 * 60 * 60;

// The Friday on which the player's season ends, and the one that was next when he was last in it. The second
// is earlier after a clock has gone back.
static const char* const ownKey = "EndlessSeason";
static const char* const seenKey = "EndlessSeasonSeen";

static std::optional<DateTime> stored(const char* key)
{
    return DateTime::Parse(Settings::get().getText(key));
}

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
    const DateTime own = stored(ownKey).value_or(refresh);
    const DateTime seen = stored(seenKey).value_or(own);
    // Who comes back from an earlier date is still in his season. Who stays there has joined it by a clock
    // that was ahead, and it ends with the first Friday that he sees come.
    const bool isOver = refresh != own && refresh > seen;
    if (!isOver)
        Remember(own);

    State state = isOver ? State::Due : State::Open;
    if (CountTwoNum() < 0)
        state = State::Closed;
    Settings::get().set("EndlessIsEnd", int(state));
    return state;
}

void EndlessSeason::Join() const
{
    Remember(refresh);
    Settings::get().set("EndlessIsEnd", int(State::Open));
}

void EndlessSeason::Remember(const DateTime& own) const
{
    Settings::get().set(ownKey, own.Text());
    Settings::get().set(seenKey, refresh.Text());
}
