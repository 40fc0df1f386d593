#pragma once

#include <functional>

namespace engine {

// What happens to the game as a whole: it goes to the background, comes back, ends. The game sets what
// follows; a window, a script or the game itself reports it. The answers run at the start of the next tick.
class Application
{
public:
    static Application& get();

    // --- set by the game
    std::function<void(bool paused)> onPause;
    std::function<void(bool focused)> onFocus;
    // The last thing to happen, and only once, whoever asked for the end.
    std::function<void()> onQuit;

    // --- reported from outside
    void pause(bool on);
    void focus(bool on);
    void quit();

    // True once the last tick is over.
    bool hasQuit() const { return ended; }

private:
    bool ending = false;
    bool ended = false;
};

} // namespace engine
