#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

enum class Key
{
    Back,
    Backspace,
    Enter,
    // From here on they also type.
    Space,
    A,
    D,
    F,
    K,
    M,
    N,
    O,
    P,
    R,
    S,
    X,
    Z,
};

// The player's hand. A window or a script feeds it between ticks; the game reads what counts in this
// tick. Points are canvas units from the upper left corner, y down.
class Input
{
public:
    static Input& get();

    // --- fed from outside
    void movePointer(vec2 point);
    void pressPointer(vec2 point);
    void releasePointer();
    // The hand is gone without letting go: nothing is clicked.
    void cancelPointer();
    // A wheel or two fingers can go both ways at once; the stronger one counts. To the right is like downwards.
    void turnWheel(float right, float up);
    void pressKey(Key key);
    void typeText(const std::string& text);

    // The start of a tick: what was fed since the last one counts now. A press or a release counts where the
    // hand was, so what came after it waits for the next tick.
    void advance();

    // --- read by the game
    vec2 pointer() const { return point; }
    bool isDown() const { return down; }
    bool wasPressed() const { return pressed; }
    bool wasReleased() const { return released; }
    // The release was none of the player's.
    bool wasCancelled() const { return cancelled; }
    float wheel() const { return wheelNow; }
    bool wasKeyPressed(Key key) const;
    const std::string& typed() const { return textNow; }

private:
    struct Move
    {
        enum Kind
        {
            Point,
            Press,
            Release,
            Cancel
        } kind;
        vec2 point;
    };

    std::vector<Move> waiting;
    float wheelWaiting = 0;
    std::vector<Key> keysWaiting;
    std::string textWaiting;

    vec2 point{-1};
    bool down = false;
    bool pressed = false;
    bool released = false;
    bool cancelled = false;
    float wheelNow = 0;
    std::vector<Key> keysNow;
    std::string textNow;
};

} // namespace engine
