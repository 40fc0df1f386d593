/*
 * Looks up a story's texts by keys made from its number, and puts them with its state into one
 * record. The texts are fetched when Stored is called, so they are in the language of that moment.
 */
#include "game/data/dormant/EventDate.h"

#include "game/app/panels/LocalizationManager.h"

std::string EventDate::Text(const std::string& part) const
{
    // Not every choice can fail.
    const std::string key = "event-" + std::to_string(EventId) + "-" + part;
    return hasLocalText(key) ? localText(key) : "";
}

Json EventDate::Stored() const
{
    // The numbers and flags go by the names that Members visits; change both together, or stored
    // stories no longer match.
    return {{"EventId", EventId},
            {"EventDescribe", Text("story")},
            {"EventLogicOne", Text("choice-first")},
            {"EventLogicTwo", Text("choice-second")},
            {"resultFeedbackOne", Text("first")},
            {"resultFeedbackTwo", Text("second")},
            {"resultFeedbackThree", Text("first-failed")},
            {"resultFeedbackFore", Text("second-failed")},
            {"EventNum", EventNum},
            {"Is_odds", Is_odds},
            {"Is_win", Is_win},
            {"Is_succeed", Is_succeed}};
}
