/*
 * Scrolls a row of pages under the finger and lets it come to rest on one of them. A drag moves
 * place directly, and update notices the release and lets the pages coast. Coasting ends in
 * MoveToItemID, whose glide reports the new page on arrival. MoveTo lays out the pages from place,
 * so moves should go through it.
 */
#include "game/ui/FScrollPage.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/PointerRelay.h"
#include "engine/platform/Input.h"

// Units in a tick.
static constexpr float fastest = 60;
static constexpr float slowest = 0.5f;
static constexpr float longestCoast = 0.35f;

void FScrollPage::read(const pugi::xml_node& node)
{
    step = attribute::number(node, "step");
    SlideCoefficient = attribute::number(node, "damping");
    PicthScale = attribute::number(node, "pitch");
}

Object& FScrollPage::Content() const
{
    return object().get("Content");
}

void FScrollPage::Init(int defultID)
{
    for (size_t i = 0; i < Content().childCount(); ++i)
        PointerRelay::of(Content().child(i)).set(PointerEvent::Click, [this, i](const PointerEvent&) {
            MoveToItemID(int(i));
        });

    PointerRelay& finger = PointerRelay::of(object());
    finger.set(PointerEvent::PotentialDrag, [this](const PointerEvent&) {
        glide.cancel();
        coastSeconds = 0;
        pace = 0;
        isHeld = true;
    });
    finger.set(PointerEvent::Drag, [this](const PointerEvent& event) {
        // With SlideCoefficient 0.6, a finger that moves 80 units is capped at 60 and moves the
        // pages by 30.
        pace = std::clamp(event.moved.x, -fastest, fastest) * (1.1f - SlideCoefficient);
        MoveTo(place + pace);
        lastMoved = Clock::get().frame();
    });

    // No page has this number, so the first arrival counts as a change even on page 0.
    NowItemID = -1;
    MoveTo(0);
    MoveToItemID(defultID);
}

void FScrollPage::MoveTo(float newPlace)
{
    place = newPlace;
    for (size_t i = 0; i < Content().childCount(); ++i) {
        const float x = place + step * float(i);
        // With a step of 200 and a PicthScale of 0.4, a page at x 100 is half a step away and gets
        // the scale 1.2. From a full step on it stays at 1.
        const float away = std::min(std::abs(x) / step, 1.0f);
        Content().child(i).setPosition(vec3(x, 0, 0));
        Content().child(i).setScale(1 + PicthScale * (1 - away));
    }
}

int FScrollPage::Nearest() const
{
    // With place -450 and a step of 200, 2.25 rounds to page 2. The clamp catches pulls beyond
    // either end.
    return std::clamp(int(std::lround(-place / step)), 0, int(Content().childCount()) - 1);
}

void FScrollPage::MoveToItemID(int itemID)
{
    // A number out of range leads to page 0.
    const int target = itemID >= 0 && itemID < int(Content().childCount()) ? itemID : 0;
    // Ends the hold and the coasting, or update would go on moving the pages against the glide.
    isHeld = false;
    coastSeconds = 0;
    glide.cancel();
    const auto arrive = [this, target] {
        if (std::exchange(NowItemID, target) != target && OnScrollPitch)
            OnScrollPitch(target);
    };
    glide = tween::value(*this, place, -step * float(target), 0.35f, [this](float to) { MoveTo(to); })
                .ease(Ease::OutBack)
                .then(arrive);
}

// Only a finger that is still moving flings the pages.
void FScrollPage::LetGo()
{
    isHeld = false;
    // One frame of grace: after a last move in frame 100, a release in 101 still flings, and one
    // in 102 doesn't.
    if (Clock::get().frame() - lastMoved > 1)
        pace = 0;
    // Set for a resting finger too: update then finds the pace below slowest and settles on the
    // nearest page.
    coastSeconds = longestCoast;
}

void FScrollPage::update(float SecTime)
{
    if (isHeld && !Input::get().isDown())
        LetGo();
    if (coastSeconds <= 0)
        return;
    coastSeconds -= SecTime;
    MoveTo(place + pace);
    pace *= 0.9f - 0.15f * SlideCoefficient;
    if (std::abs(pace) < slowest || coastSeconds <= 0)
        MoveToItemID(Nearest());
}
