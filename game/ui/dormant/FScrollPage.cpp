/*
 * Drives a strip of pages from one number, place: the offset of the first page along direction,
 * with the others following at multiples of step. A press stops the motion, drags add to place,
 * and update notices the release, lets the pages coast and then picks the nearest one. A glide to
 * a page ends the coasting, and its arrival reports the page. Read has to come before Init, since
 * the layout divides by step.
 */
#include "game/ui/dormant/FScrollPage.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/touch/PointerRelay.h"
#include "engine/platform/Input.h"

// Units in a tick.
static constexpr float fastest = 60;
static constexpr float slowest = 0.5f;
static constexpr float longestCoast = 0.35f;

void FScrollPage::read(const pugi::xml_node& node)
{
    direction =
        attribute::choice(node, "way", {{"horizontal", vec2(1, 0)}, {"vertical", vec2(0, -1)}}, direction);
    step = attribute::number(node, "step");
    SlideCoefficient = attribute::number(node, "damping");
    PicthScale = attribute::number(node, "pitch");
}

Object& FScrollPage::Content() const
{
    return object().get("Content");
}

void FScrollPage::Init(int defultID, std::vector<int> itemIDs)
{
    ids = std::move(itemIDs);
    // Missing numbers are filled with their own index: {7, 9} with four pages becomes 7, 9, 2, 3.
    while (ids.size() < Content().childCount())
        ids.push_back(int(ids.size()));
    for (size_t i = 0; i < Content().childCount(); ++i)
        PointerRelay::of(Content().child(i)).set(PointerEvent::Click, [this, i](const PointerEvent&) {
            MoveToItemID(ids[i]);
        });

    PointerRelay& finger = PointerRelay::of(object());
    finger.set(PointerEvent::PotentialDrag, [this](const PointerEvent&) {
        glide.cancel();
        coastSeconds = 0;
        pace = 0;
        isHeld = true;
    });
    finger.set(PointerEvent::Drag, [this](const PointerEvent& event) {
        pace = glm::dot(event.moved, glm::abs(direction));
        MoveScrollItem(pace);
        lastMoved = Clock::get().frame();
    });

    NowItemID = -1;
    MoveTo(0);
    MoveToItemID(defultID);
}

void FScrollPage::MoveTo(float newPlace)
{
    place = newPlace;
    for (size_t i = 0; i < Content().childCount(); ++i) {
        const float x = place + step * float(i);
        // With a step of 200 and a pitch of 0.3, a page 50 units off gets away 0.25 and scale
        // 1.225; from a full step on the scale is 1.
        const float away = std::min(std::abs(x) / step, 1.0f);
        Content().child(i).setPosition(vec3(direction * x, 0));
        Content().child(i).setScale(1 + PicthScale * (1 - away));
    }
}

void FScrollPage::MoveScrollItem(float fingerMoved)
{
    const float followed = 1.1f - SlideCoefficient + Clock::get().delta();
    MoveTo(place + std::clamp(fingerMoved, -fastest, fastest) * followed);
}

int FScrollPage::Nearest() const
{
    // Page i is in the middle when place is -step * i, so -430 with a step of 200 gives 2.15 and
    // page 2. The clamp brings pages pulled past an end back to the last one there.
    return std::clamp(int(std::lround(-place / step)), 0, int(Content().childCount()) - 1);
}

void FScrollPage::MoveToItemID(int itemID)
{
    const auto page = std::ranges::find(ids, itemID);
    const size_t target = page != ids.end() ? size_t(page - ids.begin()) : 0;
    isHeld = false;
    coastSeconds = 0;
    glide.cancel();
    const auto arrive = [this, id = ids.at(target)] {
        if (std::exchange(NowItemID, id) != id && OnScrollPitch)
            OnScrollPitch(id);
    };
    glide = tween::value(*this, place, -step * float(target), 0.35f, [this](float to) { MoveTo(to); })
                .ease(Ease::OutBack)
                .then(arrive);
}

// Only a finger that is still moving flings the pages.
void FScrollPage::LetGo()
{
    isHeld = false;
    if (Clock::get().frame() - lastMoved > 1)
        pace = 0;
    // Set even with a pace of 0: update then finds it below slowest in the same tick and starts
    // the glide.
    coastSeconds = longestCoast;
}

void FScrollPage::update(float SecTime)
{
    if (isHeld && !Input::get().isDown())
        LetGo();
    if (coastSeconds <= 0)
        return;
    coastSeconds -= SecTime;
    MoveScrollItem(pace);
    pace *= 0.9f - 0.15f * SlideCoefficient;
    if (std::abs(pace) < slowest || coastSeconds <= 0)
        MoveToItemID(ids[size_t(Nearest())]);
}
