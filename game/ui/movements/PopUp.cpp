#include "game/ui/movements/PopUp.h"

void PopUp::Play(Object& object, const Course& course)
{
    step.cancel();
    object.setActive(true);
    object.setPosition(vec3(0));
    object.setScale(0);
    step =
        tween::scale(object, 1, 0.3f).ease(Ease::OutBack).then([=, this, &object] { Rise(object, course); });
}

void PopUp::Rise(Object& object, const Course& course)
{
    step = tween::positionY(object, course.rise, course.riseSeconds).then([=, this, &object] {
        Fold(object, course);
    });
}

void PopUp::Fold(Object& object, const Course& course)
{
    step = tween::scaleY(object, 0, course.foldSeconds).then([&object, then = course.then] {
        object.setActive(false);
        if (then)
            then();
    });
}
