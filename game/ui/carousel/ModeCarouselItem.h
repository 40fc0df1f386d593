#pragma once

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// A card of the mode carousel.
class ModeCarouselItem
{
public:
    ModeCarouselItem(engine::Object& card, float offset) : card(card), offset(offset) {}

    // How far round it is while the carousel stands at that turn: 0.5 in the middle, 0 and 1 behind.
    float Way(float turn) const;
    void Place(float x, float scale);
    // Shines in the middle, unless its "lock_Endless" is shown.
    void SetSelectState(bool isCenter);

    engine::Object& card;
    // Its place in the ring.
    const float offset;
};
