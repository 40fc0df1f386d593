#pragma once

#include <string>
#include <vector>

#include "game/app/core/Single.h"
#include "game/data/dormant/EventDate.h"

// The stories of an endless run: a deck of those that may still come, and the choices made so far.
class EventMessage : public Single<EventMessage>
{
public:
    // At the start of an endless battle: a full deck, and the run's earlier choices.
    void Init();

    // Draws the next story; false when none is left.
    bool OnShowEventDate();
    const EventDate& mCurShowEventDate() const { return shown; }
    // Makes the choice and tells how it ended.
    std::string GetResultFeedBreak(bool Is_first);

    // How the latest story with that number ended; nothing if it was not met in this run.
    const EventDate* Played(int id) const;
    // It was met, and ended in one of those ways.
    bool HasEnded(int id, Endings endings) const;

    void SaveEvent() const;
    void Clean();

private:
    std::vector<EventDate> deck;
    std::vector<EventDate> played;
    EventDate shown;
};
