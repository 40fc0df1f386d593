/*
 * Moves and scales single cards, and merges two by flying one onto the other or both to a meeting
 * point. In a merge the end of the flight runs the callback, switches the first card off and hands
 * the second to Pulse, which reports through settled.
 */
#include "game/app/core/Utils.h"
#include "game/ui/movements/AnimationControl.h"

// Near cards fly faster.
static float flightSeconds(vec3 from, vec3 to)
{
    // 0.01 s for each unit on top of 0.1 s: 5 units take 0.15 s, and from 10 units on it stays at
    // 0.2 s.
    return std::min(0.01f * glm::distance(from, to) + 0.1f, 0.2f);
}

void AnimationControl::SinglePlaceAnim(Object& trans, Action callBack)
{
    trans.setScale(0);
    tween::scale(trans, 1, 0.2f).ease(Ease::OutBack).then([&trans, callBack = std::move(callBack)] {
        if (callBack)
            Scheduler::get().after(0.02f, callBack, &trans);
    });
}

void AnimationControl::PlaceItemAnim(Object& trans, Action callBack)
{
    trans.setScale(0.8f);
    tween::scale(trans, 1, 0.2f).ease(Utils::Instance()->compositePlacaeCurve).then(std::move(callBack));
}

void AnimationControl::RestoreAnim(Object& trans, Action callBack)
{
    // Measured and moved in the parent's units, where zero is the card's place; the other flights
    // use world positions.
    tween::position(trans, vec3(0), flightSeconds(trans.position(), vec3(0))).then(std::move(callBack));
}

void AnimationControl::MoveToTarget(Object& trans, vec3 targetPos, Action callBack)
{
    const float seconds = flightSeconds(trans.worldPosition(), targetPos);
    tween::worldPosition(trans, targetPos, seconds).then(std::move(callBack));
}

void AnimationControl::CompositeAnim(Object& originTrans, Object& targetItem, bool isAuto, Action callBack,
                                     Action settled)
{
    // Taken once at the start: the flight doesn't follow a target that moves later.
    const vec3 place = targetItem.worldPosition();
    // The player's own merges feel quicker.
    const float seconds = flightSeconds(originTrans.worldPosition(), place) * (isAuto ? 1 : 0.8f);
    // The callback still finds the first card active. After it the pulse takes 0.14 + 0.1 + 0.2 =
    // 0.44 s, and then settled runs.
    const auto land = [=, this, &originTrans, pulsing = Target(&targetItem)] {
        if (callBack)
            callBack();
        originTrans.setActive(false);
        run(Pulse(pulsing, {{0.85f, 0.14f}, {1.1f, 0.1f}, {1, 0.2f}}, settled));
    };
    tween::worldPosition(originTrans, place, seconds).ease(Ease::OutSine).then(land);
}

void AnimationControl::WaitToComposite(Object& originTrans, Object& targetItem, vec3 targetPos,
                                       Action callBack, Action settled)
{
    constexpr float seconds = 0.19f;
    const auto meet = [=, this, &originTrans, pulsing = Target(&targetItem)] {
        if (callBack)
            callBack();
        originTrans.setActive(false);
        run(Pulse(pulsing, {{1.2f, 0.14f}, {1, 0.14f}}, settled));
    };
    // Both cards share duration, ease and delay, so they arrive together and the end of one flight
    // can stand for both.
    tween::worldPosition(targetItem, targetPos, seconds).ease(Ease::InQuart).delay(float(Clock::tick));
    tween::worldPosition(originTrans, targetPos, seconds)
        .ease(Ease::InQuart)
        .delay(float(Clock::tick))
        .then(meet);
}
