/*
 * Keeps a list of the hands that are switched on and hides those that would overlap an earlier one
 * or a message. A waiting hand is scaled to 0 instead of switched off, so it keeps its turn in the
 * list and goes on testing in each lateUpdate.
 */
#include "game/ui/places/Glove.h"

#include <algorithm>
#include <vector>

#include "engine/gui/touch/Sight.h"
#include "engine/scene/Object.h"
#include "game/ui/places/MessagePlace.h"
#include "game/ui/places/standingBox.h"

// In the order in which they came.
static std::vector<const Glove*>& all()
{
    static std::vector<const Glove*> gloves;
    return gloves;
}

// Without the air around the hand.
static Box2 handOf(const Object& glove)
{
    // Taken off at each side: a box 100 wide keeps the middle 70.
    static constexpr float air = 0.15f;
    const Box2 box = standingBox(glove);
    const vec2 inset = box.size() * air;
    return {box.min + inset, box.max - inset};
}

Glove::~Glove()
{
    std::erase(all(), this);
}

void Glove::activated()
{
    all().push_back(this);
}

void Glove::deactivated()
{
    std::erase(all(), this);
}

void Glove::lateUpdate(float)
{
    const Box2 place = handOf(object());
    // Just the hands before this one count, so two can't hide each other.
    const auto own = std::ranges::find(all(), this);
    const bool waits =
        std::any_of(all().begin(), own, [&](const Glove* other) { return other->IsInPlace(place); }) ||
        MessagePlace::IsTaken(place, object());
    object().setScale(waits ? 0 : 1);
}

bool Glove::IsInPlace(const Box2& place) const
{
    return sight::centre(object()) && touch(handOf(object()), place);
}

bool Glove::IsTaken(const Box2& place)
{
    return std::ranges::any_of(all(), [&](const Glove* glove) { return glove->IsInPlace(place); });
}
