#pragma once

#include "game/hud/HudPart.h"

class MultiHpBar;

// Shows the health of a boss from the first blow on.
class BossBar : public HudPart
{
public:
    explicit BossBar(GUI_GamePanel& panel);

    void ReSetGame() override;
    void ShowStateImg(bool isShow) override;

    void InitBossHp(const char* name, int everyHp, float maxHp);
    void UpdateBossHpShow(float num);

private:
    MultiHpBar& mBossHp;
};
