/*
 * Lights a ring where a tap lands and puts it out after 0.6 seconds. Each ring shares its index
 * with its time in secondsLeft, and a time of zero or less marks it as free.
 */
#include "game/hud/reward/AwardClickGlows.h"

#include "engine/platform/Screen.h"
#include "engine/scene/Object.h"

static constexpr float mMaxShowTime = 0.6f;

AwardClickGlows::AwardClickGlows(Object& rings) : rings(rings), secondsLeft(rings.childCount()) {}

void AwardClickGlows::Reset()
{
    // No ring has more than this left, so one step puts them all out.
    Run(mMaxShowTime);
}

void AwardClickGlows::ShowAwardClickEff(vec2 point)
{
    const auto free = std::ranges::find_if(secondsLeft, [](float left) { return left <= 0; });
    if (free == secondsLeft.end())
        return;
    *free = mMaxShowTime;
    Object& ring = rings.child(size_t(free - secondsLeft.begin()));
    // Rings are placed from the centre with heights upwards: on a canvas of 1000 by 600, a tap at
    // (600, 100) goes to (100, 200).
    const vec2 fromCentre = point - Screen::get().canvasSize() * 0.5f;
    ring.setPosition({fromCentre.x, -fromCentre.y, 0});
    ring.setActive(true);
}

void AwardClickGlows::Run(float SecTime)
{
    for (size_t i = 0; i < secondsLeft.size(); ++i)
        rings.child(i).setActive((secondsLeft[i] -= SecTime) > 0);
}
