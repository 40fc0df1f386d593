#pragma once

#include <memory>
#include <vector>

#include "game/hud/HudPart.h"

class RecruitButton;

namespace engine {
class Object;
}

// The four buttons at the foot of the screen.
class RecruitBar : public HudPart
{
public:
    explicit RecruitBar(GUI_GamePanel& panel);
    ~RecruitBar() override;

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

private:
    engine::Object& bar;
    const float place;
    std::vector<std::unique_ptr<RecruitButton>> mArmyList;
};
