#include "game/ui/carousel/ModeCarouselItem.h"

float ModeCarouselItem::Way(float turn) const
{
    return turn + offset - std::floor(turn + offset);
}

void ModeCarouselItem::Place(float x, float scale)
{
    card.setPosition(vec3(x, card.position().y, 0));
    card.setScale(vec3(scale, scale, 1));
}

void ModeCarouselItem::SetSelectState(bool isCenter)
{
    const Object* const lock = card.find("lock_Endless");
    const bool isLocked = lock && lock->isActiveSelf();
    card.get("eff_xuanzhong").setActive(isCenter && !isLocked);
}
