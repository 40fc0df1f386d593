/*
 * Places a gold field and shrinks it as it is dug; only its size changes, as no gold is counted
 * here.
 */
#include "game/army/buildings/FieldBase.h"

#include "engine/scene/Object.h"

static constexpr float smallest = 0.5f;
// Of gold in a new one.
static constexpr float maxNum = 100000;

FieldBase::FieldBase(Object& object) : mObj(&object)
{
    object.setActive(true);
    object.setScale(1);
    // No two look the same.
    object.setAngles({0, object.worldPosition().x > 0 ? 23.445f : 5.004f, 0});
}

vec3 FieldBase::GetPos() const
{
    return mObj->worldPosition();
}

void FieldBase::Blood(int num)
{
    if (isInexhaustible)
        return;
    const float scale = mObj->scale().x;
    // A share of the present size, not the first: 1000 twice gives 0.99, then 0.9801.
    mObj->setScale(std::max(scale - scale * float(num) / maxNum, smallest));
}
