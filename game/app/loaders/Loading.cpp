/*
 * Shows a random tip and a moving bar while the main scene is read, then asks for that scene to
 * begin.
 */
#include "game/app/loaders/Loading.h"

#include "engine/anim/GuiTweens.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/loaders/beginMainScene.h"

static constexpr int tips = 3;

void Loading::wake()
{
    const int tip = Random::decoration().range(1, tips + 1);
    object().get<Text>("BG/Tip").setKey("tip-" + std::to_string(tip));

    gamebar = &object().get<Image>("BG/Progress/value");
    gamebarValue = &object().get<Text>("BG/Progress/Text");
    gamebar->setFill(0);
    tween::fill(*gamebar, 0.7f, 0.5f).ease(Ease::Linear).delay(0.1f);
}

void Loading::start()
{
    beginMainScene();
}

void Loading::update(float SecTime)
{
    gamebarValue->setText(std::to_string(std::lround(gamebar->fill() * 100)) + "%");
    time -= SecTime;
    // Asked again on every tick from here on, as activateMainScene does nothing while the first
    // date is still awaited.
    if (time <= 0)
        activateMainScene();
}
