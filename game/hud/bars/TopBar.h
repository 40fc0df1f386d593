#pragma once

#include "game/app/core/clTimerBetweenValue.h"
#include "game/hud/HudPart.h"

namespace engine {
class Image;
class Text;
} // namespace engine

// The player's crystals and army.
class TopBar : public HudPart
{
public:
    explicit TopBar(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void Refresh() override;

    void UpdateTxt_GoldCount(int GoldCount, bool isPlayAnim);

    // Why nobody can be recruited: in words, and by a flash of the counter.
    void ShowEffMaxHero();
    void ShowEffMaxGold();

private:
    void ShowGold(int count);
    static void Refuse(const char* reason, engine::Image& plate);

    engine::Image& heroPlate;
    engine::Image& goldPlate;
    engine::Text& Txt_HeroCount;
    engine::Text& Txt_maxCount;
    engine::Text& Txt_GoldCount;

    clTimerBetweenValue<float> mLerp;
    int shownGold = 0;
};
