/*
 * Fades an object in and out and switches it off while it can't be seen. Showing and hiding both
 * cancel the running tweens first, so the end of an earlier one can't undo the latest call.
 */
#include "game/hud/Fading.h"

#include "engine/anim/GuiTweens.h"
#include "engine/gui/Group.h"
#include "engine/scene/Object.h"

Fading::Fading(Object& object, float inSeconds, float outSeconds)
    : object(object), inSeconds(inSeconds), outSeconds(outSeconds)
{
    HideAtOnce();
}

void Fading::Show()
{
    fade.cancel();
    stay.cancel();
    object.setActive(true);
    fade = tween::alpha(object.get<Group>(""), 1, inSeconds);
}

void Fading::ShowFor(float seconds)
{
    Show();
    // This tween serves as a clock: an object already at scale 1 doesn't change while the seconds
    // pass.
    stay = tween::scale(object, 1, seconds).then([this] { Hide(); });
}

void Fading::Hide()
{
    if (!IsShown())
        return;
    fade.cancel();
    stay.cancel();
    fade = tween::alpha(object.get<Group>(""), 0, outSeconds).then([this] { object.setActive(false); });
}

void Fading::HideAtOnce()
{
    fade.cancel();
    stay.cancel();
    object.get<Group>("").setAlpha(0);
    object.setActive(false);
}

bool Fading::IsShown() const
{
    return object.isActiveSelf();
}
