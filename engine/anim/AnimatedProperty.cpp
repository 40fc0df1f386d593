#include "engine/anim/AnimatedProperty.h"

#include <stdexcept>

#include "engine/gui/Graphic.h"
#include "engine/gui/Group.h"
#include "engine/scene/Object.h"

namespace engine {

AnimatedProperty::AnimatedProperty(Object& object, ClipTrack::Property kind) : object(&object), kind(kind)
{
    if (kind != ClipTrack::Alpha)
        return;
    group = object.component<Group>();
    graphic = object.component<Graphic>();
    if (!group && !graphic)
        throw std::runtime_error(object.path() + " has nothing that could fade");
}

// On a canvas positions count from where the object hangs, so that another screen size moves its clips along.
static vec2 place(const Object& object)
{
    return object.hasAnchors() ? object.anchoredPosition() : vec2(object.position());
}

static void setPlace(Object& object, vec2 place)
{
    if (object.hasAnchors())
        object.setAnchoredPosition(place);
    else
        object.setPosition(vec3(place, object.position().z));
}

float AnimatedProperty::get() const
{
    if (!object)
        return 0;

    switch (kind) {
    case ClipTrack::X:
        return place(*object).x;
    case ClipTrack::Y:
        return place(*object).y;
    case ClipTrack::Scale:
    case ClipTrack::ScaleX:
        return object->scale().x;
    case ClipTrack::ScaleY:
        return object->scale().y;
    case ClipTrack::Turn:
        return object->angles().z;
    case ClipTrack::Alpha:
        return group ? group->alpha() : graphic ? graphic->alpha() : 0;
    case ClipTrack::Active:
        return object->isActiveSelf() ? 1 : 0;
    }
    return 0;
}

void AnimatedProperty::set(float value) const
{
    if (!object)
        return;

    switch (kind) {
    case ClipTrack::X:
        return setPlace(*object, {value, place(*object).y});
    case ClipTrack::Y:
        return setPlace(*object, {place(*object).x, value});
    case ClipTrack::Scale:
        return object->setScale(value);
    case ClipTrack::ScaleX:
        return object->setScale({value, object->scale().y, object->scale().z});
    case ClipTrack::ScaleY:
        return object->setScale({object->scale().x, value, object->scale().z});
    case ClipTrack::Turn:
        return object->setAngles({object->angles().x, object->angles().y, value});
    case ClipTrack::Alpha:
        if (group)
            group->setAlpha(value);
        else if (graphic)
            graphic->setAlpha(value);
        return;
    case ClipTrack::Active:
        return object->setActive(value > 0.5f);
    }
}

} // namespace engine
