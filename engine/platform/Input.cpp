/*
 * Collects what a window or a script reports and hands it to the game tick by tick. Feeding only
 * fills the waiting members; advance moves them into the values the game reads, so these hold
 * still during a tick. Pointer moves may spread over several ticks, while wheel, keys and text are
 * handed over whole.
 */
#include "engine/platform/Input.h"

#include <algorithm>

namespace engine {

Input& Input::get()
{
    static Input input;
    return input;
}

void Input::movePointer(vec2 newPoint)
{
    waiting.push_back({Move::Point, newPoint});
}

void Input::pressPointer(vec2 newPoint)
{
    waiting.push_back({Move::Press, newPoint});
}

void Input::releasePointer()
{
    waiting.push_back({Move::Release, {}});
}

void Input::cancelPointer()
{
    waiting.push_back({Move::Cancel, {}});
}

void Input::turnWheel(float right, float up)
{
    // Three to the right and one up gives -3, the same as three down.
    wheelWaiting += std::abs(right) > std::abs(up) ? -right : up;
}

void Input::pressKey(Key key)
{
    keysWaiting.push_back(key);
}

void Input::typeText(const std::string& text)
{
    textWaiting += text;
}

void Input::advance()
{
    pressed = released = cancelled = false;

    size_t taken = 0;
    for (; taken < waiting.size() && !pressed && !released; ++taken) {
        const Move& move = waiting[taken];
        if (move.kind == Move::Point || move.kind == Move::Press)
            point = move.point;
        if (move.kind == Move::Press) {
            pressed = down = true;
        } else if (move.kind != Move::Point) {
            // A release with no press before it finds down false and reports nothing.
            released = std::exchange(down, false);
            cancelled = released && move.kind == Move::Cancel;
        }
    }
    waiting.erase(waiting.begin(), waiting.begin() + std::ptrdiff_t(taken));

    wheelNow = std::exchange(wheelWaiting, 0.0f);
    keysNow = std::exchange(keysWaiting, {});
    textNow = std::exchange(textWaiting, {});
}

bool Input::wasKeyPressed(Key key) const
{
    return std::find(keysNow.begin(), keysNow.end(), key) != keysNow.end();
}

} // namespace engine
