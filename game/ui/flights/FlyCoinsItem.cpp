/*
 * Flies a pool of icons in two phases that share one clock, seconds. Start aims as many icons as
 * asked for and notes the longest burst; Run then moves them tick by tick, first out to their own
 * burst position and, once the longest burst is over, on to the common end. Icons that have landed
 * are hidden and stay in the pool for the next Start.
 */
#include "game/ui/flights/FlyCoinsItem.h"

#include "engine/gui/Image.h"
#include "game/app/core/RandomExtension.h"

FlyCoinsItem::FlyCoinsItem(const Object& prefab, const Curves& curves, bool hasMixedSizes)
    : prefab(prefab), curves(curves), hasMixedSizes(hasMixedSizes)
{
}

void FlyCoinsItem::Add()
{
    Object& coin = Object::create(prefab.name(), prefab.parent());
    coin.setSize(prefab.size());
    Image& image = coin.add<Image>();
    image.setSprite(prefab.component<Image>()->sprite());
    image.letTouchesThrough(true);

    const bool isSmall = hasMixedSizes && Random::decoration().range(0, 3) != 0;
    units.push_back({.coin = &coin, .size = isSmall ? 0.5f : 1});
}

void FlyCoinsItem::Start(int coinCount, const FlyCourse& newCourse, Action newFinishCb, Action newCb)
{
    course = newCourse;
    finishCb = std::move(newFinishCb);
    cb = std::move(newCb);
    seconds = longestBurst = 0;

    // Units beyond coinCount are left untouched, so Start may follow only once Run has returned
    // true; otherwise old ones would fly along.
    while (int(units.size()) < coinCount)
        Add();
    for (int i = 0; i < coinCount; ++i)
        Aim(units[size_t(i)]);
}

void FlyCoinsItem::Aim(Unit& unit)
{
    Random& random = Random::decoration();
    const vec3 direction = RandomExtension::RandomVector3In2D();
    // The values of FlyCourse::Wide give 1.5 to 5.5 here; a disRatio of 0 leaves burstPos at
    // startPos.
    const float distance = random.range(course.minDis, course.maxDis) * course.disRatio;
    unit.burstPos = course.startPos + direction * distance;
    unit.burstSeconds = random.range(course.minTime1, course.maxTime1);
    unit.flightSeconds = random.range(course.minTime2, course.maxTime2);
    unit.isFlying = true;
    longestBurst = std::max(longestBurst, unit.burstSeconds);

    unit.coin->setActive(true);
    unit.coin->setWorldPosition(course.startPos);
    unit.coin->setScale(0);
}

// How far something is that takes so long; all the way if it takes no time.
static float part(float passed, float duration)
{
    return passed < duration ? passed / duration : 1;
}

void FlyCoinsItem::Burst(const Unit& unit) const
{
    const float done = part(seconds, unit.burstSeconds);
    unit.coin->setWorldPosition(glm::mix(course.startPos, unit.burstPos, curves.burst.at(done)));
    unit.coin->setScale(unit.size * done);
}

void FlyCoinsItem::Fly(Unit& unit)
{
    const float done = part(seconds - longestBurst, unit.flightSeconds);
    unit.coin->setWorldPosition(glm::mix(unit.burstPos, course.endPos, curves.flight.at(done)));
    if (done < 1)
        return;
    unit.isFlying = false;
    unit.coin->setActive(false);
    if (cb)
        cb();
}

bool FlyCoinsItem::Run(float SecTime)
{
    // Decided before the clock moves on, so the tick that passes longestBurst still bursts and
    // brings the icons fully to burstPos. The test for 0 grants one such tick even if no burst
    // takes time; without it the icons would fly at scale 0.
    const bool isBursting = seconds < longestBurst || seconds == 0;
    seconds += SecTime;

    bool isAnyFlying = false;
    for (Unit& unit : units) {
        if (!unit.isFlying)
            continue;
        isBursting ? Burst(unit) : Fly(unit);
        isAnyFlying |= unit.isFlying;
    }
    if (isAnyFlying)
        return false;
    // Taken out before the call, so that another Run can't finish twice.
    if (const Action finish = std::exchange(finishCb, nullptr))
        finish();
    return true;
}
