#include "engine/anim/GuiTweens.h"

#include "engine/gui/Group.h"
#include "engine/gui/Image.h"

namespace engine::tween {

// A tween of one number that a component has.
template <class T>
static Tween& number(T& part, float (T::*read)() const, void (T::*write)(float), float to, float seconds)
{
    T* target = &part;
    return Tweens::get().start(
        part, [=] { return vec4((target->*read)()); }, [=](vec4 v) { (target->*write)(v.x); }, vec4(to),
        seconds);
}

Tween& alpha(Graphic& graphic, float to, float seconds)
{
    return number(graphic, &Graphic::alpha, &Graphic::setAlpha, to, seconds);
}

Tween& alpha(Group& group, float to, float seconds)
{
    return number(group, &Group::alpha, &Group::setAlpha, to, seconds);
}

Tween& colour(Graphic& graphic, Colour to, float seconds)
{
    Graphic* target = &graphic;
    return Tweens::get().start(
        graphic, [=] { return target->colour(); }, [=](vec4 v) { target->setColour(v); }, to, seconds);
}

Tween& fill(Image& image, float to, float seconds)
{
    return number(image, &Image::fill, &Image::setFill, to, seconds);
}

} // namespace engine::tween
