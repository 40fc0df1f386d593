#pragma once

#include <string>

#include "game/app/saving/Record.h"

// Ways in which a story can end. Where luck doesn't decide, it counts as having gone badly.
enum class Endings
{
    firstWell = 1,
    firstBadly = 2,
    secondWell = 4,
    secondBadly = 8,
    first = firstWell | firstBadly,
    second = secondWell | secondBadly,
    any = first | second,
};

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

    // One of its texts in the player's language, by what follows its number in the key.
    std::string Text(const std::string& part) const;
    // As a played one is stored, with its texts.
    Json Stored() const;

    template <class Visit> void Members(Visit visit)
    {
        visit("EventId", EventId);
        visit("EventNum", EventNum);
        visit("Is_odds", Is_odds);
        visit("Is_win", Is_win);
        visit("Is_succeed", Is_succeed);
    }
};
