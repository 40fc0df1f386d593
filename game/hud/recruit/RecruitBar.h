#pragma once

#include <memory>
#include <vector>

#include "game/hud/HudPart.h"
#include "game/hud/Sliding.h"

class ModeLogic_endless;
class RecruitButton;

// The four buttons at the foot of the screen.
class RecruitBar : public HudPart
{
public:
    explicit RecruitBar(GUI_GamePanel& panel);
    ~RecruitBar() override;

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

    // What a press on the button at that place does.
    void CreateArmy(int uiId);
    // After a relive no kind is new any more, for this battle.
    void ReliveGame();
    // The levels, prices and miners of an endless run.
    void UpdateText(ModeLogic_endless& battle);

private:
    Sliding bar;
    std::vector<std::unique_ptr<RecruitButton>> mArmyList;
};
