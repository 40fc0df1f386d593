/*
 * Moves an object between its own place and one 520 lower, in half a second either way.
 */
#include "game/hud/Sliding.h"

#include "engine/scene/Object.h"

// Far enough for whatever stands on it.
static constexpr float depth = 520;
static constexpr float slideSeconds = 0.5f;

// The place is read here, so the object has to stand where it should be when shown.
Sliding::Sliding(Object& object, Ease wayIn) : object(object), wayIn(wayIn), place(object.anchoredPosition())
{
}

void Sliding::Show(bool isShow)
{
    slide.cancel();
    const auto put = [this](float y) { object.setAnchoredPosition({place.x, y}); };
    // Starts from the present height and not from an end, so a slide that is turned round halfway
    // goes on without a jump.
    slide = tween::value(object, object.anchoredPosition().y, isShow ? place.y : place.y - depth,
                         slideSeconds, put)
                .ease(isShow ? wayIn : Ease::InOutQuart);
}
