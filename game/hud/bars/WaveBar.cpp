/*
 * Shows how far a defence level has come: a bar that fills, a disc for each of five waves and a
 * figure that walks to the current disc. LoadProgress drives all of it through ShowStep and Walk,
 * and ReSetGame puts it back to the start. Run decides in each tick by the kind of level whether
 * the group is visible, so ShowStateImg hides it only until the next Run.
 */
#include "game/hud/bars/WaveBar.h"

#include "engine/anim/Animator.h"
#include "engine/anim/GuiTweens.h"
#include "engine/gui/Image.h"
#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr int waves = 5;

WaveBar::WaveBar(GUI_GamePanel& panel)
    : HudPart(panel), LevelProgressFather(panel.resource->get("Root_Top/Top/DefencePro")),
      playProgress(LevelProgressFather.get("Play")), qiziGame(LevelProgressFather.get("Qizi")),
      start(playProgress.position())
{
}

void WaveBar::ReSetGame()
{
    ShowStep(0);
    // A walk still under way would go on moving the figure after it is set back.
    walk.cancel();
    playProgress.setPosition(start);
    playProgress.get<Animator>("").clearBools();
    qiziGame.setActive(true);
}

void WaveBar::Run(float)
{
    const bool isDefence = GUI_GamePanel::Level().Kind().enemy == LevelKind::Enemy::Waves;
    LevelProgressFather.setActive(isDefence);
}

void WaveBar::ShowStateImg(bool)
{
    LevelProgressFather.setActive(false);
}

void WaveBar::LoadProgress(int index)
{
    if (index < 1 || index > waves)
        return;
    ShowStep(index);
    Walk(index);
}

Object& WaveBar::Disc(int wave) const
{
    return LevelProgressFather.get("Wave" + std::to_string(wave));
}

void WaveBar::Walk(int index)
{
    // He stops in front of the disc, whose number stays in sight.
    static constexpr float distance = 74;
    Animator& legs = playProgress.get<Animator>("");
    legs.setBool("IsPlay", true);
    walk.cancel();
    walk = tween::positionX(playProgress, Disc(index).position().x - distance, 1).then([this, &legs, index] {
        legs.setBool("IsPlay", false);
        qiziGame.setActive(index < waves);
    });
}

void WaveBar::ShowStep(int index)
{
    // Wave 2 fills 2 / 5 = 0.4 of the bar, marks disc 1 as done and disc 2 as current; 0 marks
    // none.
    tween::fill(LevelProgressFather.get<Image>("Progress"), float(index) / waves, 0.5f);
    for (int wave = 1; wave <= waves; ++wave) {
        const Object& disc = Disc(wave);
        disc.get("Done").setActive(wave < index);
        disc.get("Current").setActive(wave == index);
    }
}
