/*
 * Scales, tints and places buttons, icons and the board's frame with tweens, and uses coroutines
 * where several steps follow one another. Pulse walks through a list of beats and also serves the
 * card merges; RestoreFrame staggers the buttons of the frame. Both take handles instead of
 * references, because an object may be destroyed while they wait, and test a handle before they
 * scale its object.
 */
#include "game/ui/movements/AnimationControl.h"

#include "engine/anim/GuiTweens.h"
#include "engine/assets/Attributes.h"
#include "engine/gui/Image.h"

void AnimationControl::read(const pugi::xml_node& node)
{
    slideInCurve = attribute::curve(node, "slide-in");
}

// --- buttons and icons

Routine AnimationControl::Pulse(Target trans, std::vector<Beat> beats, Action callBack)
{
    // Each beat starts a tween and waits just as long, so the next one sets out from the scale
    // reached: {1.1, 0.15} and {1, 0.15} swell for 0.15 s and settle by 0.3 s.
    for (const Beat& beat : beats) {
        if (!trans)
            co_return;
        tween::scale(*trans, beat.scale, beat.seconds).ease(beat.ease);
        co_await seconds(beat.seconds);
    }
    if (callBack)
        callBack();
}

void AnimationControl::P_LargenAnimTwo(Object& trans, Object& trans1, Action callBack)
{
    run(Pulse(&trans, {{1.1f, 0.15f}, {1, 0.15f, Ease::OutBack}}, {}));
    // A handle for trans1, as it may be gone when the delay ends; Pulse then returns at its first
    // beat.
    const auto second = [this, callBack = std::move(callBack), pulsing = Target(&trans1)] {
        if (callBack)
            callBack();
        run(Pulse(pulsing, {{2, 0.1f}, {0.8f, 0.1f}, {2, 0.1f}, {1, 0.1f}}, {}));
    };
    // Shortly before the first object peaks at 0.15 s, so the two movements overlap.
    Scheduler::get().after(0.13f, second, this);
}

void AnimationControl::P_LargenSmallAnim(Object& trans, bool isBig, Action callBack, float timer,
                                         float scaleBig)
{
    // Each half takes the whole timer, so 0.1 means 0.2 s in all. scaleBig has no effect unless
    // isBig.
    tween::scale(trans, isBig ? scaleBig : 0.85f, timer).then([=, &trans, callBack = std::move(callBack)] {
        if (callBack)
            callBack();
        tween::scale(trans, 1, timer).ease(isBig ? Ease::OutBack : Ease::OutQuad);
    });
}

void AnimationControl::AddCoinsAni(Object& trans, Action callBack)
{
    tween::scale(trans, vec3(1.1f, 0.8f, 1.1f), 0.15f).then([&trans, callBack = std::move(callBack)] {
        tween::scale(trans, 1, 0.2f).ease(Ease::OutBack).then(callBack);
    });
}

void AnimationControl::P_NormalScale(Object& trans, bool isLargen, float timer, Action callBack)
{
    tween::scale(trans, isLargen ? 1 : 0, timer).then(std::move(callBack));
}

void AnimationControl::P_ScaleFixed(Object& trans, float fixedValue, float timer)
{
    tween::scale(trans, fixedValue, timer);
}

void AnimationControl::P_ChangeColor(Image& img, Colour color)
{
    tween::colour(img, color, 0.1f);
}

// --- the frame of the merge board

void AnimationControl::DirectIntoShrinkState(Object& express, Object& autoBtn, Object& doubleBtn,
                                             Object& Root_scale, vec3 targetPos)
{
    for (Object* object : {&express, &autoBtn, &doubleBtn, &Root_scale})
        object->setScale(0);
    Root_scale.setWorldPosition(targetPos);
}

void AnimationControl::P_ScaleShopAnim(Object& Root_scale, vec3 Btn_CompoundOriginPos, Action callBack)
{
    Root_scale.setActive(true);
    Root_scale.setScale(1);
    Root_scale.setWorldPosition(Btn_CompoundOriginPos);
    if (callBack)
        Scheduler::get().after(0.05f, std::move(callBack), &Root_scale);
}

void AnimationControl::P_ScaleToPosAnim(Object& express, Object& autoBtn, Object& doubleBtn,
                                        Object& Root_scale, Action callBack)
{
    Root_scale.setScale(1);
    run(RestoreFrame(&express, &autoBtn, &doubleBtn, std::move(callBack)));
}

Routine AnimationControl::RestoreFrame(Target express, Target autoBtn, Target doubleBtn, Action callBack)
{
    co_await seconds(0.2f);
    // The double button starts at 0.2 s and the automatic one at 0.25 s. The callback follows at
    // 0.3 s, or 0.35 s with an active express button, while the automatic one still grows until
    // 0.43 s.
    for (const Target& button : {doubleBtn, autoBtn}) {
        if (!button)
            co_return;
        tween::scale(*button, 1, 0.18f).ease(Ease::OutBack);
        co_await seconds(0.05f);
    }
    if (express && express->isActive())
        co_await seconds(0.05f);
    // Called without a test, so it must be given: an empty std::function throws.
    callBack();
}
