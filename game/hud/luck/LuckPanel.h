#pragma once

#include <array>
#include <functional>
#include <optional>

#include "game/hud/Fading.h"
#include "game/hud/HudPart.h"
#include "game/hud/Sliding.h"

// What the lucky number has brought so far: a row of stars for each kind of troops. While a finger rests on
// one, a sheet tells what its stars are good for.
class LuckPanel : public HudPart
{
public:
    explicit LuckPanel(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

    // Warriors, archers and mages on the field.
    void UpdateGameIconArmyCount(int army1, int army2, int army3);

private:
    void Attach(engine::Object& icon, Fading& sheet, std::function<void()> fill);
    void OnClickArmyIconInfo(int armyType);
    void HideArmyInfo();
    static int number();

    engine::Object& root;
    Sliding slide;
    Fading info;
    Fading hint;
    std::array<int, 3> counts{};
    // Seconds until the sheet goes; nothing while a finger holds it.
    std::optional<float> hidesIn;
};
