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
    // Behind the cover the scenery changes, and once it is gone, the battle can begin. A second start while
    // the first is under way is ignored.
    static void Cover(std::function<void()> ChangeScene, std::function<void()> StartType);

    void Init() override;

private:
    void StartInterimAnim(std::function<void()> ChangeScene, std::function<void()> StartType);
    engine::Tween& Fade(float alpha);

    engine::Image* img_interim = nullptr;
};
