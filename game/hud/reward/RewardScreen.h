#pragma once

#include "game/hud/HudPart.h"
#include "game/hud/reward/AwardClickGlows.h"
#include "game/hud/reward/AwardCombo.h"
#include "game/hud/reward/AwardCountdown.h"

// On the crossbow range the whole screen is one trigger, and the controls of other battles make room for a
// countdown, a combo and three boxes.
class RewardScreen : public HudPart
{
public:
    explicit RewardScreen(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

    // The range is there, but its time doesn't run yet.
    bool IsWarmingUp() const;

private:
    void OnClickGameAwardClickBg();
    void UpdateAwardFailOver(int misses);

    engine::Object& mGameAwardClickBg;
    engine::Object& mAwardTime;
    engine::Object& mAwardWarning;
    engine::Object& Eff_AwardTips;
    AwardCountdown countdown;
    AwardCombo combo;
    AwardClickGlows glows;

    bool mIsGameAward = false;
    int shownMisses = 0;
};
