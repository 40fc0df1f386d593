#pragma once

#include <functional>
#include <string>

#include "engine/anim/Tween.h"
#include "game/hud/HudPart.h"

// The player's coins, and the flight of new ones to them. It only shows: whoever pays has stored them before.
class CoinCounter : public HudPart
{
public:
    using Action = std::function<void()>;

    explicit CoinCounter(GUI_GamePanel& panel);

    void ReSetGame() override;

    // The number counts up to the true amount while they arrive.
    void PlayCoinFly(const std::string& coinCount, engine::vec3 startPos, Action then = {});
    // The flight alone.
    void FlyCoinsAnim(const std::string& coinCount, engine::vec3 startPos, Action then = {});

private:
    void ShowCoins();
    void Bump();
    void Land();

    engine::Object& counter;
    engine::Object& topBar;
    engine::Object& Img_CoinPos;
    engine::Object& mEffCoin;
    engine::TweenHandle bump;
    int flights = 0;
};
