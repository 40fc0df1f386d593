#pragma once

#include <functional>

#include "engine/anim/Tween.h"
#include "game/app/panels/UIBase.h"

namespace engine {
class Image;
}

// The black cover that hides the change of scenery between the hub and a battle. The panel stays open once it
// was needed; only its picture comes and goes.
class GUI_InterimPanel : public UIBase
{
public:
    struct Steps
    {
        // As soon as nothing can be seen: panels need a moment to go.
        std::function<void()> Covered;
        // Behind the cover, right before it fades.
        std::function<void()> ChangeScene;
        // Once it is gone.
        std::function<void()> StartType;
    };
    // A second start while the first is under way is ignored.
    static void Cover(Steps steps);

    void Init() override;

private:
    void StartInterimAnim(Steps steps);
    engine::Tween& Fade(float alpha);

    engine::Image* img_interim = nullptr;
};
