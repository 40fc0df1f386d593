#include "game/hud/bars/WaveBar.h"

#include "engine/gui/GuiTweens.h"
#include "engine/gui/Image.h"
#include "game/data/levels/LevelMessage.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr int waves = 5;

WaveBar::WaveBar(GUI_GamePanel& panel)
    : HudPart(panel), LevelProgressFather(panel.resource->get("Root_Top/Top/DefencePro"))
{
}

void WaveBar::ReSetGame()
{
    ShowStep(0);
}

void WaveBar::Run(float)
{
    const bool isDefence = LevelMessage::Instance().mAttacktype == LevelAttackType::LevelDefemd;
    LevelProgressFather.setActive(isDefence);
}

void WaveBar::ShowStateImg(bool)
{
    LevelProgressFather.setActive(false);
}

void WaveBar::LoadProgress(int index)
{
    if (index >= 1 && index <= waves)
        ShowStep(index);
}

void WaveBar::ShowStep(int index)
{
    tween::fill(LevelProgressFather.get<Image>("Progress"), float(index) / waves, 0.5f);
    for (int wave = 1; wave <= waves; ++wave) {
        const Object& disc = LevelProgressFather.get("Wave" + std::to_string(wave));
        disc.get("Done").setActive(wave < index);
        disc.get("Current").setActive(wave == index);
    }
}
