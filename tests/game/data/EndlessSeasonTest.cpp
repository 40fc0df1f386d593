/*
 * Walks a player through lists of dates and compares what EndlessSeason::Check says on each with
 * the expected state. A new EndlessSeason is made for each visit, so what is known from one visit
 * to the next lies in the settings EndlessSeason and EndlessSeasonSeen. Check comes first and
 * Join, for a tap, after it, so a tap shows only in the next visit.
 */
#include "tests/Common.h"

#include "game/data/endless/EndlessSeason.h"

using State = EndlessSeason::State;

namespace {

// A look at the hub on some date, with or without a tap on the endless button.
struct Visit
{
    const char* date;
    // The state before the tap, which is why a tapped visit can still expect Due.
    State season;
    bool isTapped = false;
};

struct Journey
{
    const char* name;
    std::vector<Visit> visits;
};

// The season here ends on 2026-03-06 at midnight. It is open up to 23:00:00 the evening before,
// closed one second later, and due from midnight until a tap, however many days pass. A tap on 10
// March opens the season that ends on 13 March. The other journeys move the clock back or ahead:
// that must neither end the season early nor keep it open past its end.
const Journey journeys[] = {
    {"at home",
     {{"2026-03-02 12:00:00", State::Open},
      {"2026-03-05 23:00:00", State::Open},
      {"2026-03-05 23:00:01", State::Closed},
      {"2026-03-06 00:00:00", State::Due},
      {"2026-03-10 12:00:00", State::Due, true},
      {"2026-03-10 12:00:01", State::Open},
      {"2026-04-20 12:00:00", State::Due}}},
    {"a clock that is behind, twice in a season",
     {{"2026-03-02 12:00:00", State::Open},
      {"2025-03-02 12:00:00", State::Open},
      {"2026-03-03 12:00:00", State::Open},
      {"2025-06-08 12:00:00", State::Open},
      {"2026-03-04 12:00:00", State::Open},
      {"2026-03-06 12:00:00", State::Due}}},
    {"a clock that is behind until the season is over",
     {{"2026-03-02 12:00:00", State::Open},
      {"2026-02-10 12:00:00", State::Open},
      {"2026-03-06 12:00:00", State::Due}}},
    {"westwards over midnight, before and after the first tap",
     {{"2026-03-05 12:00:00", State::Open},
      {"2026-03-06 00:30:00", State::Due},
      {"2026-03-05 18:30:00", State::Open},
      {"2026-03-06 00:30:00", State::Due, true},
      {"2026-03-05 23:30:00", State::Closed},
      {"2026-03-06 00:00:00", State::Open},
      {"2026-03-13 00:00:00", State::Due}}},
    {"a clock that was ahead when the season was joined",
     {{"2027-03-02 12:00:00", State::Open},
      {"2026-03-02 12:00:00", State::Open},
      {"2026-03-05 12:00:00", State::Open},
      {"2026-03-06 12:00:00", State::Due, true},
      {"2026-03-07 12:00:00", State::Open},
      {"2026-03-13 12:00:00", State::Due}}},
    {"a clock that was ahead once more, and not as far",
     {{"2027-03-02 12:00:00", State::Open},
      {"2026-06-02 12:00:00", State::Open},
      {"2026-03-02 12:00:00", State::Open},
      {"2026-03-06 12:00:00", State::Due}}},
    {"a look ahead",
     {{"2026-03-02 12:00:00", State::Open},
      {"2027-03-02 12:00:00", State::Due},
      {"2026-03-03 12:00:00", State::Open},
      {"2026-03-06 12:00:00", State::Due}}},
};

} // namespace

TEST(EndlessSeason, EndsOnceAWeekWhereverTheClockHasBeen)
{
    for (const Journey& journey : journeys) {
        // Both entries go before each journey, or the end of one journey's season would decide the
        // first visit of the next.
        Settings::get().remove("EndlessSeason");
        Settings::get().remove("EndlessSeasonSeen");
        for (const Visit& visit : journey.visits) {
            const EndlessSeason season(DateTime::Parse(visit.date).value());
            EXPECT_EQ(season.Check(), visit.season) << journey.name << ", " << visit.date;
            if (visit.isTapped)
                season.Join();
        }
    }
}

TEST(EndlessSeason, GoesOnInAStoreThatKnowsOnlyItsEnd)
{
    const EndlessSeason thisWeek(DateTime(2026, 3, 2)), nextWeek(DateTime(2026, 3, 6));
    for (const char* const seen : {"", "nonsense"}) {
        // The entries are written anew in each round, because the checks below may change them.
        // The stored end alone must be enough to tell the two dates apart.
        Settings::get().set("EndlessSeason", "2026-03-06 00:00:00");
        Settings::get().set("EndlessSeasonSeen", seen);
        EXPECT_EQ(nextWeek.Check(), State::Due);
        // Going back before the end opens the season again, and the Due seen just before must not
        // stick.
        EXPECT_EQ(thisWeek.Check(), State::Open);
        EXPECT_EQ(nextWeek.Check(), State::Due);
    }
}
