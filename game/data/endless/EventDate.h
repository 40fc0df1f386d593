#pragma once

#include <string>

#include "game/data/Record.h"

// A story between two endless levels, with two choices. Its texts are in content/texts: "event-3-story",
// and for each choice "event-3-choice-first" and "event-3-first". Where luck decides, "event-3-first-failed"
// may tell of a bad end.
struct EventDate
{
    int EventId = 0;
    // What it is about, as a number.
    std::string EventNum;
    // Whether luck decides how a choice ends.
    bool Is_odds = false;

    // The first choice was made; it went well.
    bool Is_win = false;
    bool Is_succeed = false;

    template <class Visit> void Members(Visit visit)
    {
        visit("EventId", EventId);
        visit("EventNum", EventNum);
        visit("Is_odds", Is_odds);
        visit("Is_win", Is_win);
        visit("Is_succeed", Is_succeed);
    }
};
