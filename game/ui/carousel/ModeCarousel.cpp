/*
 * Turns a ring of cards by one number, the turn, from which Lay derives each card's place, scale
 * and drawing order. A drag changes the turn directly; a release, a tap and Step go through
 * GlideTo, which tweens it until the chosen card is in the middle. center names the target as soon
 * as a glide starts, while the shine follows when it ends. The list is filled in wake, and the
 * other methods index into it.
 */
#include "game/ui/carousel/ModeCarousel.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/touch/PointerRelay.h"
#include "game/ui/carousel/ModeSwitch.h"

// Of a turn, for each unit that the finger moves.
static constexpr float fingerPace = 0.001f;
static constexpr float glideSeconds = 0.2f;

void ModeCarousel::read(const pugi::xml_node& node)
{
    positionCurve = attribute::curve(node, "places");
    scaleCurve = attribute::curve(node, "scales");
}

void ModeCarousel::wake()
{
    const size_t count = object().childCount();
    // Spreads the cards evenly: three of them get the offsets 0, 1/3 and 2/3.
    for (size_t i = 0; i < count; ++i)
        listCarouselItems.emplace_back(object().child(i), float(i) / float(count));
    for (size_t i = 0; i < count; ++i)
        listCarouselItems[i].card.get<Button>("").onClick([this, i] { OnClickCarouselItem(i); });

    PointerRelay& finger = PointerRelay::of(object());
    finger.set(PointerEvent::Drag, [this](const PointerEvent& event) { Follow(event.moved.x); });
    finger.set(PointerEvent::EndDrag,
               [this](const PointerEvent& event) { Release(event.point.x - event.pressPoint.x); });
    OpenEndless();
}

void ModeCarousel::OpenEndless()
{
    const int saved = Settings::get().getInt("NowGameMode");
    // Mode 2 stands at the second child, 1 and 3 at the first; another number leaves center as it
    // was.
    if (saved >= 1 && saved <= 3)
        center = saved == 2 ? 1 : 0;
    glide.cancel();
    Lay(TurnOf(center));
    UpdateSelection();
}

bool ModeCarousel::IsCentered(const std::string& card) const
{
    // During a glide center already names the target, so the card does not count until the glide
    // is over.
    return !glide.isRunning() && listCarouselItems[center].card.name() == card;
}

void ModeCarousel::ShowOnceTimeEff()
{
    for (ModeCarouselItem& item : listCarouselItems)
        if (item.card.name() == "Btn_Endless" && item.IsLocked()) {
            // Lasts until the next UpdateSelection, which puts out a locked card again.
            item.ShowItemEff();
            Settings::get().set("FirstEndlessMode", 2);
        }
}

// --- the ring

void ModeCarousel::Lay(float newTurn)
{
    turn = newTurn;
    std::vector<std::pair<float, Object*>> fromBehind;
    for (ModeCarouselItem& item : listCarouselItems) {
        const float way = item.Way(turn);
        item.Place(positionCurve.at(way), scaleCurve.at(way));
        // Minus the distance from the middle: a card at 0.5 gets 0, one at 0.1 gets -0.4.
        // Ascending order thus runs from the back to the front, and the middle card is raised
        // last.
        fromBehind.emplace_back(-std::abs(way - 0.5f), &item.card);
    }
    std::ranges::stable_sort(fromBehind, {}, &std::pair<float, Object*>::first);
    for (const auto& [nearness, card] : fromBehind)
        card->toFront();
}

float ModeCarousel::TurnOf(size_t index) const
{
    // One turn that centres the card; whole rounds are then added to come closest to the present
    // turn. With offset 0.25 and turn 2.1, first is 0.25 and round(1.85) is 2, so the result is
    // 2.25 and the glide covers only 0.15.
    const float first = 0.5f - listCarouselItems[index].offset;
    return first + std::round(turn - first);
}

size_t ModeCarousel::Nearest() const
{
    const auto distance = [this](const ModeCarouselItem& item) { return std::abs(item.Way(turn) - 0.5f); };
    return size_t(std::ranges::min_element(listCarouselItems, {}, distance) - listCarouselItems.begin());
}

void ModeCarousel::UpdateSelection()
{
    for (size_t i = 0; i < listCarouselItems.size(); ++i)
        listCarouselItems[i].SetSelectState(i == center);
}

void ModeCarousel::Step(size_t cards)
{
    // A press during a glide is dropped, so quick presses do not add up.
    if (!glide.isRunning())
        GlideTo((center + cards) % listCarouselItems.size());
}

void ModeCarousel::GlideTo(size_t index)
{
    center = index;
    glide = tween::value(*this, turn, TurnOf(index), glideSeconds, [this](float to) { Lay(to); })
                .ease(Ease::Linear)
                .then([this] { UpdateSelection(); });
}

// --- the finger

void ModeCarousel::Follow(float moved)
{
    glide.cancel();
    Lay(turn + moved * fingerPace);
}

void ModeCarousel::Release(float dragged)
{
    // A positive distance raises the turn and brings up the card before: from card 0 of three, (0
    // + 2) % 3 is 2. Adding the size less one keeps the unsigned index from going below zero.
    size_t next = Nearest();
    // Even a short drag goes on to the next card.
    if (next == center && dragged != 0)
        next = (center + (dragged > 0 ? listCarouselItems.size() - 1 : 1)) % listCarouselItems.size();
    GlideTo(next);
    ModeSwitch::OnDrag(listCarouselItems[next].card.name());
}

void ModeCarousel::OnClickCarouselItem(size_t index)
{
    if (index == center || glide.isRunning())
        return;
    ModeSwitch::OnTap(listCarouselItems[index].card.name());
    GlideTo(index);
}
