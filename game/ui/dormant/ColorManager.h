#pragma once

#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "game/app/core/Single.h"
#include "game/data/levels/LevelAttack.h"

// Colours for the haze in the distance: one for each level of a scenery in turn, and those of bosses and of
// the range. A scene without it keeps the haze that its scenery has.
//
//     <color-manager sceneries="#D9F2A8 #C8E8B0, #F2E0A8" boss="#B04040" reward="#F0D060"/>
class ColorManager : public Monsigle<ColorManager>
{
public:
    void read(const pugi::xml_node& node) override;

    // The haze takes the colour of the player's level at once.
    void ChangeColorWithoutWhilte();

    // Each chooses the colour that the haze is to fade to, if that is due.
    void ReturnIsLerp();
    void RewardColor();
    void BossColor(LevelAttackType type);
    std::optional<engine::Colour> TargetColor() const { return targetColor; }

private:
    const std::vector<engine::Colour>& OfScenery() const;
    size_t Index() const;
    void LeaveLevelColor(engine::Colour special);

    std::vector<std::vector<engine::Colour>> colorList;
    engine::Colour _rewardColor = engine::white;
    engine::Colour _bossColor = engine::white;

    std::optional<engine::Colour> targetColor;
    // Of the colour that the haze has; nothing once it has left the levels' colours.
    std::optional<size_t> lastindex = 0;
};
