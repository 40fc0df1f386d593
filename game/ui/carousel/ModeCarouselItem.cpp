/*
 * Works out where a card stands on the ring and applies position, scale and shine to its scene
 * object.
 */
#include "game/ui/carousel/ModeCarouselItem.h"

float ModeCarouselItem::Way(float turn) const
{
    // Taking off the floor keeps the fraction, also for a negative sum: -0.3 becomes 0.7.
    return turn + offset - std::floor(turn + offset);
}

void ModeCarouselItem::Place(float x, float scale)
{
    card.setPosition(vec3(x, card.position().y, 0));
    card.setScale(vec3(scale, scale, 1));
}

bool ModeCarouselItem::IsLocked() const
{
    const Object* const lock = card.find("lock_Endless");
    return lock && lock->isActiveSelf();
}

void ModeCarouselItem::SetSelectState(bool isCenter)
{
    card.get("eff_xuanzhong").setActive(isCenter && !IsLocked());
}

void ModeCarouselItem::ShowItemEff()
{
    card.get("eff_xuanzhong").setActive(true);
}
