#include "engine/anim/Tween.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/Object.h"

namespace engine {

// Sums of 1/60 s miss a round duration by a hair.
static constexpr float tolerance = 1e-4f;

Tween& Tween::ease(Ease newKind)
{
    kind = newKind;
    return *this;
}

Tween& Tween::ease(const Curve& newCurve)
{
    curve = newCurve;
    return *this;
}

Tween& Tween::delay(float seconds)
{
    wait = seconds;
    return *this;
}

Tween& Tween::thereAndBack(int times)
{
    loops = times;
    return *this;
}

Tween& Tween::realTime()
{
    unscaled = true;
    return *this;
}

Tween& Tween::then(std::function<void()> newDone)
{
    done = std::move(newDone);
    return *this;
}

Tweens& Tweens::get()
{
    static Tweens tweens;
    return tweens;
}

Tween& Tweens::start(const Tracked& target, Tween::Read read, Tween::Write write, vec4 to, float seconds)
{
    auto tween = std::make_shared<Tween>();
    tween->target = &target;
    tween->read = std::move(read);
    tween->write = std::move(write);
    tween->to = to;
    tween->duration = seconds;
    tweens.push_back(tween);
    return *tween;
}

void Tweens::step()
{
    const size_t count = tweens.size();
    for (size_t i = 0; i < count; ++i) {
        const std::shared_ptr<Tween> tween = tweens[i];
        if (!tween->target)
            tween->ended = true;
        if (tween->ended || log::guarded("tween", [&] { advance(*tween); }) || tween->ended)
            continue;
        // It would fail again in every tick, while somebody waits for its end.
        tween->ended = true;
        if (tween->done)
            log::guarded("tween", tween->done);
    }
    std::erase_if(tweens, [](const auto& tween) { return tween->ended; });
}

void Tweens::advance(Tween& tween)
{
    const Clock& clock = Clock::get();
    tween.elapsed += tween.unscaled ? clock.realDelta() : clock.delta();
    const float time = tween.elapsed - tween.wait;
    if (time < -tolerance)
        return;

    if (!tween.hasStarted) {
        tween.hasStarted = true;
        tween.from = tween.read();
    }

    const bool isOver = time >= tween.duration * float(tween.loops) - tolerance;
    const int pass = isOver ? tween.loops - 1 : int(time / tween.duration);
    float part = isOver ? 1 : time / tween.duration - float(pass);
    if (pass % 2 == 1)
        part = 1 - part;

    if (part == 0 || part == 1) {
        tween.write(part == 0 ? tween.from : tween.to);
    } else {
        const float eased = tween.curve ? tween.curve->at(part) : engine::ease(tween.kind, part);
        tween.write(tween.from + (tween.to - tween.from) * eased);
    }

    if (isOver) {
        tween.ended = true;
        if (tween.done)
            tween.done();
    }
}

TweenHandle::TweenHandle(const Tween& target)
{
    for (const auto& candidate : Tweens::get().tweens)
        if (candidate.get() == &target)
            tween = candidate;
}

bool TweenHandle::isRunning() const
{
    const auto running = tween.lock();
    return running && !running->ended;
}

void TweenHandle::cancel()
{
    if (const auto running = tween.lock())
        running->ended = true;
}

namespace tween {

static Tween& vector(Object& object, vec3 (Object::*read)() const, void (Object::*write)(vec3), vec3 to,
                     float seconds)
{
    Object* o = &object;
    return Tweens::get().start(
        object, [=] { return vec4((o->*read)(), 0); }, [=](vec4 v) { (o->*write)(vec3(v)); }, vec4(to, 0),
        seconds);
}

// One axis only: the other two stay free for other tweens.
static Tween& axis(Object& object, vec3 (Object::*read)() const, void (Object::*write)(vec3), int axis,
                   float to, float seconds)
{
    Object* o = &object;
    return Tweens::get().start(
        object, [=] { return vec4((o->*read)()[axis]); },
        [=](vec4 v) {
            vec3 all = (o->*read)();
            all[axis] = v.x;
            (o->*write)(all);
        },
        vec4(to), seconds);
}

static constexpr auto setScale = static_cast<void (Object::*)(vec3)>(&Object::setScale);

Tween& position(Object& object, vec3 to, float seconds)
{
    return vector(object, &Object::position, &Object::setPosition, to, seconds);
}

Tween& positionX(Object& object, float to, float seconds)
{
    return axis(object, &Object::position, &Object::setPosition, 0, to, seconds);
}

Tween& positionY(Object& object, float to, float seconds)
{
    return axis(object, &Object::position, &Object::setPosition, 1, to, seconds);
}

Tween& worldPosition(Object& object, vec3 to, float seconds)
{
    return vector(object, &Object::worldPosition, &Object::setWorldPosition, to, seconds);
}

Tween& worldX(Object& object, float to, float seconds)
{
    return axis(object, &Object::worldPosition, &Object::setWorldPosition, 0, to, seconds);
}

Tween& worldY(Object& object, float to, float seconds)
{
    return axis(object, &Object::worldPosition, &Object::setWorldPosition, 1, to, seconds);
}

Tween& scale(Object& object, float to, float seconds)
{
    return scale(object, vec3(to), seconds);
}

Tween& scale(Object& object, vec3 to, float seconds)
{
    return vector(object, &Object::scale, setScale, to, seconds);
}

Tween& scaleX(Object& object, float to, float seconds)
{
    return axis(object, &Object::scale, setScale, 0, to, seconds);
}

Tween& scaleY(Object& object, float to, float seconds)
{
    return axis(object, &Object::scale, setScale, 1, to, seconds);
}

Tween& angles(Object& object, vec3 to, float seconds)
{
    return vector(object, &Object::angles, &Object::setAngles, to, seconds);
}

Tween& size(Object& object, vec2 to, float seconds)
{
    Object* o = &object;
    return Tweens::get().start(
        object, [=] { return vec4(o->size(), 0, 0); }, [=](vec4 v) { o->setSize(vec2(v)); }, vec4(to, 0, 0),
        seconds);
}

Tween& value(const Tracked& owner, float from, float to, float seconds, std::function<void(float)> write)
{
    return Tweens::get().start(
        owner, [=] { return vec4(from); }, [write = std::move(write)](vec4 v) { write(v.x); }, vec4(to),
        seconds);
}

} // namespace tween

} // namespace engine
