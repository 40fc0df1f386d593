/*
 * Draws stories from a deck without putting them back, decides how the player's choice ends, and
 * remembers the outcome. GetResultFeedBreak works on the story that OnShowEventDate left in shown,
 * so a successful draw has to come first. Only the played stories are saved; Init takes the whole
 * deck again.
 */
#include "game/data/endless/EventMessage.h"

#include "game/app/panels/LocalizationManager.h"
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
    // at() throws when the list is missing. A read that fails midway may have filled part of
    // played, so it is emptied again.
    if (!log::guarded("Damaged save entry setEventKey",
                      [&] { Json::parse(stored).at(listName).get_to(played); }))
        played.clear();
}

bool EventMessage::OnShowEventDate()
{
    if (deck.empty())
        return false;
    const auto drawn = deck.begin() + Random::game().range(0, int(deck.size()));
    shown = *drawn;
    deck.erase(drawn);
    return true;
}

std::string EventMessage::GetResultFeedBreak(bool Is_first)
{
    // The first story favours the bold a little, and first choices do better than second ones.
    const int chances = !Is_first ? 49 : shown.EventId == 1 ? 55 : 50;
    shown.Is_win = Is_first;
    // Without luck Is_succeed stays false although nothing went wrong, which is why hasFailed asks
    // for Is_odds as well.
    shown.Is_succeed = shown.Is_odds && Random::game().range(0, 100) < chances;
    played.push_back(shown);

    const LocalizationManager& texts = LocalizationManager::Instance();
    const std::string ending = "event-" + std::to_string(shown.EventId) + (Is_first ? "-first" : "-second");
    const bool hasFailed = shown.Is_odds && !shown.Is_succeed;
    const std::string failure = hasFailed ? texts.GetValue(ending + "-failed") : "";
    return failure.empty() ? texts.GetValue(ending) : failure;
}

const EventDate* EventMessage::Played(int id) const
{
    // The search runs from the back, so the latest story with that id is found. The pointer leads
    // into played and mustn't be kept once that changes.
    const auto found =
        std::find_if(played.rbegin(), played.rend(), [id](const EventDate& e) { return e.EventId == id; });
    return found == played.rend() ? nullptr : &*found;
}

void EventMessage::SaveEvent() const
{
    Settings::get().set(eventKey, Json{{listName, played}}.dump());
}

void EventMessage::Clean()
{
    Settings::get().set(eventKey, "");
    played.clear();
}
