/*
 * Keeps a queue in step with one text in the settings: the constructor reads it back, and each
 * change writes the whole queue again.
 */
#include "game/hub/offers/cards/UnpaidUnlocks.h"

#include <sstream>
#include <string>

#include "engine/storage/Settings.h"
#include "game/data/troops/ArmyLevels.h"

// Kind and level of each: "1 5 0 10 ".
static const char* const key = "unpaidUnlocks";

static bool isPossible(BoardCard card)
{
    return card.kind >= 0 && card.kind < BoardCard::none && card.level > 0 &&
           card.level <= ArmyLevels::highest;
}

UnpaidUnlocks::UnpaidUnlocks()
{
    std::istringstream stored(Settings::get().getText(key));
    // Stops at the first thing that isn't a number. A pair out of range is skipped, and those
    // behind it are still read.
    for (BoardCard card; stored >> card.kind >> card.level;)
        if (isPossible(card))
            unlocks.push_back(card);
}

void UnpaidUnlocks::Add(BoardCard unlock)
{
    unlocks.push_back(unlock);
    Save();
}

void UnpaidUnlocks::RemoveFirst()
{
    // Needs a queue that isn't empty; callers ask IsEmpty first.
    unlocks.pop_front();
    Save();
}

void UnpaidUnlocks::Save() const
{
    std::string text;
    for (const BoardCard& card : unlocks)
        text += std::to_string(card.kind) + " " + std::to_string(card.level) + " ";
    Settings::get().set(key, text);
}
