#pragma once

#include "game/army/ArmyStateType.h"
#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// The switch between defence and attack.
class Stances : public HudPart
{
public:
    explicit Stances(GUI_GamePanel& panel);

    void ReSetGame() override;
    void ShowStateImg(bool isShow) override;

    // What a press on one half does.
    void OnClickChangeArmyState(ArmyStateType armyStateType);
    void Show(ArmyStateType armyStateType);

private:
    engine::Object& track;
    engine::Object& Btn_Guard;
    engine::Object& Btn_Attack;
};
