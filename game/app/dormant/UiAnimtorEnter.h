#pragma once

#include <functional>
#include <utility>

#include "engine/scene/Component.h"

// Hears the event "Exit" of a window's clip, and does then what was left for that moment.
class UiAnimtorEnter : public engine::Behaviour
{
public:
    // Runs once.
    static inline std::function<void()> uiExitAnimator;

    void onMessage(std::string_view event) override
    {
        if (event == "Exit" && uiExitAnimator)
            std::exchange(uiExitAnimator, nullptr)();
    }
};
