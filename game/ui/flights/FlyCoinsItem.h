#pragma once

#include <functional>
#include <vector>

#include "engine/core/Ease.h"
#include "game/ui/flights/FlyCourse.h"

namespace engine {
class Object;
}

// A burst of icons. They pop out in all directions, wait for each other and fly to their counter, each as
// fast as it likes.
class FlyCoinsItem
{
public:
    using Action = std::function<void()>;

    // Where the icons are on their way, from 0 to 1 over its time.
    struct Curves
    {
        engine::Curve burst;
        engine::Curve flight;
    };

    // Copies of the icon take their places beside it. With mixed sizes, two in three are only half as large.
    FlyCoinsItem(const engine::Object& prefab, const Curves& curves, bool hasMixedSizes);

    void Start(int coinCount, const FlyCourse& course, Action finishCb, Action cb);
    // True once the last icon has arrived.
    bool Run(float SecTime);

private:
    struct Unit
    {
        engine::Object* coin;
        float size;

        engine::vec3 burstPos{};
        float burstSeconds = 0;
        float flightSeconds = 0;
        bool isFlying = false;
    };

    void Add();
    void Aim(Unit& unit);
    void Burst(const Unit& unit) const;
    void Fly(Unit& unit);

    const engine::Object& prefab;
    const Curves& curves;
    const bool hasMixedSizes;

    // Grows to the largest burst; smaller ones leave the rest hidden.
    std::vector<Unit> units;
    FlyCourse course;
    float longestBurst = 0;
    // Since the start. The flight begins after the longest burst.
    float seconds = 0;
    Action finishCb;
    Action cb;
};
