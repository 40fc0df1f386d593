/*
 * Runs the stories of an endless battle. Init fills the deck and restores earlier choices,
 * OnShowEventDate moves a story from the deck to shown, and GetResultFeedBreak decides how it ends
 * and adds it to played. Played and HasEnded answer from that list. Nothing is stored until
 * SaveEvent is called.
 */
#include "game/data/dormant/EventMessage.h"

#include "game/data/troops/ArmyManager.h"

namespace {

const std::string eventKey = "setEventKey";
const std::string listName = "EventList";

} // namespace

void EventMessage::Init()
{
    deck = ArmyManager::Instance().EventDateList;
    played.clear();
    const std::string stored = Settings::get().getText(eventKey);
    if (stored.empty())
        return;
    std::vector<EventDate> told;
    // Read into a list of its own, so that a damaged entry leaves played empty and the run starts
    // without earlier choices.
    if (!log::guarded("Damaged save entry setEventKey",
                      [&] { StorageExtension::Parse(stored).at(listName).get_to(told); }))
        return;
    // Only how they ended is believed; the rest comes from the table.
    for (const EventDate& story : told)
        if (const auto known = std::ranges::find(deck, story.EventId, &EventDate::EventId);
            known != deck.end()) {
            played.push_back(*known);
            played.back().Is_win = story.Is_win;
            played.back().Is_succeed = story.Is_succeed;
        }
}

bool EventMessage::OnShowEventDate()
{
    if (deck.empty())
        return false;
    const auto drawn = deck.begin() + Random::game().range(0, int(deck.size()));
    // Copied before the erase, which makes the iterator invalid.
    shown = *drawn;
    deck.erase(drawn);
    return true;
}

std::string EventMessage::GetResultFeedBreak(bool Is_first)
{
    // The first story favours the bold a little, and first choices do better than second ones.
    const int chances = !Is_first ? 49 : shown.EventId == 1 ? 55 : 50;
    shown.Is_win = Is_first;
    // Draws 0 to 99, so 55 chances are 55 percent. Without luck it stays false, which HasEnded
    // counts as a bad end.
    shown.Is_succeed = shown.Is_odds && Random::game().range(0, 100) < chances;
    // Every call adds an entry, so a drawn story gets one call.
    played.push_back(shown);

    const std::string ending = Is_first ? "first" : "second";
    // Without luck there is no failure to tell, although Is_succeed is false; the ordinary text is
    // shown, as it is when a failure has no text.
    const bool hasFailed = shown.Is_odds && !shown.Is_succeed;
    const std::string failure = hasFailed ? shown.Text(ending + "-failed") : "";
    return failure.empty() ? shown.Text(ending) : failure;
}

const EventDate* EventMessage::Played(int id) const
{
    // Searches from the back, since a full deck after Init can bring a story again. The pointer
    // leads into played and holds only until that list changes.
    const auto found =
        std::find_if(played.rbegin(), played.rend(), [id](const EventDate& e) { return e.EventId == id; });
    return found == played.rend() ? nullptr : &*found;
}

bool EventMessage::HasEnded(int id, Endings endings) const
{
    const EventDate* const story = Played(id);
    if (!story)
        return false;
    // Choice and luck each leave two of the four bits, and together just one: a first choice (3)
    // that went well (5) leaves 1, which is firstWell. Endings::first contains it,
    // Endings::secondBadly doesn't.
    const int choice = int(story->Is_win ? Endings::first : Endings::second);
    const int luck = story->Is_succeed ? int(Endings::firstWell) | int(Endings::secondWell)
                                       : int(Endings::firstBadly) | int(Endings::secondBadly);
    return int(endings) & choice & luck;
}

void EventMessage::SaveEvent() const
{
    // Made an array from the start, so that a run without stories is stored as an empty list and
    // not as null.
    Json stories = Json::array();
    for (const EventDate& story : played)
        stories.push_back(story.Stored());
    Settings::get().set(eventKey, Json{{listName, stories}}.dump());
}

void EventMessage::Clean()
{
    // Forgets the choices both in the store and in memory; the deck stays as it is until Init
    // fills it again.
    Settings::get().set(eventKey, "");
    played.clear();
}
