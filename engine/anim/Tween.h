#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Ease.h"
#include "engine/core/Handle.h"

namespace engine {

class Object;

// A change of some value over time. Options can be added in a chain right after the start:
//
//     tween::scale(panel, 1, 0.2f).ease(Ease::OutBack).then([&] { unlock(); });
//
// It reads its first value when its delay is over, ends exactly on its last one, never cancels another
// tween, runs on hidden objects too, and ends silently when its target is destroyed.
class Tween
{
public:
    using Read = std::function<vec4()>;
    using Write = std::function<void(vec4)>;

    Tween& ease(Ease kind);
    Tween& ease(const Curve& curve);
    Tween& delay(float seconds);
    // Runs that often, every second time backwards.
    Tween& thereAndBack(int times);
    // Goes on at time scale 0.
    Tween& realTime();
    Tween& then(std::function<void()> done);

private:
    friend class Tweens;
    friend class TweenHandle;

    Handle<const Tracked> target;
    Read read;
    Write write;
    vec4 from{0};
    vec4 to{0};
    float duration = 0;
    float wait = 0;
    float elapsed = 0;
    int loops = 1;
    bool unscaled = false;
    bool hasStarted = false;
    bool ended = false;
    Ease kind = Ease::OutQuad;
    std::optional<Curve> curve;
    std::function<void()> done;
};

// Remembers a tween that may have to be stopped.
class TweenHandle
{
public:
    TweenHandle() = default;
    TweenHandle(const Tween& tween);

    bool isRunning() const;
    // Leaves the value where it is and never calls the completion.
    void cancel();

private:
    std::weak_ptr<Tween> tween;
};

class Tweens
{
public:
    static Tweens& get();

    Tween& start(const Tracked& target, Tween::Read read, Tween::Write write, vec4 to, float seconds);
    void step();

private:
    friend class TweenHandle;
    void advance(Tween& tween);

    std::vector<std::shared_ptr<Tween>> tweens;
};

namespace tween {

Tween& position(Object& object, vec3 to, float seconds);
Tween& positionX(Object& object, float to, float seconds);
Tween& positionY(Object& object, float to, float seconds);
Tween& worldPosition(Object& object, vec3 to, float seconds);
Tween& worldX(Object& object, float to, float seconds);
Tween& worldY(Object& object, float to, float seconds);
Tween& scale(Object& object, float to, float seconds);
Tween& scale(Object& object, vec3 to, float seconds);
Tween& scaleX(Object& object, float to, float seconds);
Tween& scaleY(Object& object, float to, float seconds);
Tween& angles(Object& object, vec3 to, float seconds);
Tween& size(Object& object, vec2 to, float seconds);
// Any number, for as long as the owner lives.
Tween& value(const Tracked& owner, float from, float to, float seconds, std::function<void(float)> write);

} // namespace tween

} // namespace engine
