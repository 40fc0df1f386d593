/*
 * Plays three tweens in a chain, each started by the end of the one before: pop up, rise, fold.
 * The member step holds the current one, so a new Play has a single tween to cancel.
 */
#include "game/ui/movements/PopUp.h"

void PopUp::Play(Object& object, const Course& course)
{
    step.cancel();
    // Switched on in its place, a message finds room there.
    object.setActive(false);
    object.setPosition(vec3(0));
    object.setScale(0);
    object.setActive(true);
    step =
        tween::scale(object, 1, 0.3f).ease(Ease::OutBack).then([=, this, &object] { Rise(object, course); });
}

void PopUp::Rise(Object& object, const Course& course)
{
    // Counted from the present height, not from 0, since a MessagePlace may have shifted the
    // object when it was switched on.
    step = tween::positionY(object, object.position().y + course.rise, course.riseSeconds)
               .then([=, this, &object] { Fold(object, course); });
}

void PopUp::Fold(Object& object, const Course& course)
{
    step = tween::scaleY(object, 0, course.foldSeconds).then([&object, then = course.then] {
        object.setActive(false);
        if (then)
            then();
    });
}
