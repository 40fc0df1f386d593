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
    // Its "lock_Endless" is shown.
    bool IsLocked() const;
    // Shines in the middle, unless it is locked.
    void SetSelectState(bool isCenter);
    // Shines all the same.
    void ShowItemEff();

    engine::Object& card;
    // Its place in the ring.
    const float offset;
};
