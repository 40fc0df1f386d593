#include "engine/platform/Application.h"

#include "engine/core/MainQueue.h"

namespace engine {

Application& Application::get()
{
    static Application application;
    return application;
}

void Application::pause(bool on)
{
    MainQueue::get().post([this, on] {
        if (onPause)
            onPause(on);
    });
}

void Application::focus(bool on)
{
    MainQueue::get().post([this, on] {
        if (onFocus)
            onFocus(on);
    });
}

void Application::quit()
{
    if (std::exchange(ending, true))
        return;
    MainQueue::get().post([this] {
        // Even where the game's own steps fail, the player gets out.
        ended = true;
        if (onQuit)
            onQuit();
    });
}

} // namespace engine
