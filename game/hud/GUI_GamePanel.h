#pragma once

#include <memory>
#include <vector>

#include "game/app/panels/UIBase.h"
#include "game/battle/BattleView.h"

class HudPart;

// The screen on which a battle is played. Each of its parts has its own file; the screen itself only knows
// how a battle runs from its start to its result.
class GUI_GamePanel : public UIBase, public BattleView
{
public:
    GUI_GamePanel();
    ~GUI_GamePanel() override;

    void Init() override;
    void OnEnter(const Paras& paras) override;
    void Run(float SecTime) override;

    // From the start and from the pause panel's restart.
    void ReSetGame();
    void ShowStateImg(bool isShow);

    // --- from the battle
    void UpdateTxt_GoldCount(int gold, bool isPlayAnim) override;
    void UpdateTxt_HeroCount() override;
    void HideControls() override { ShowStateImg(false); }
    void EndGame(bool isSucceed) override;

    // Seconds of battle, without pauses.
    float mGameTime = 0;

private:
    void Refresh();

    std::vector<std::unique_ptr<HudPart>> parts;
};
