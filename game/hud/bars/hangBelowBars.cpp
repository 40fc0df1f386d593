#include "game/hud/bars/hangBelowBars.h"

#include "engine/scene/Object.h"
#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"

void hangBelowBars(Object& box, float lowerPlace)
{
    static constexpr float barHeight = 116;
    const LevelAttackType type = GUI_GamePanel::Level().row.type;
    const bool hasBar = type == LevelAttackType::LevelBoss || type == LevelAttackType::LevelDefemd;
    box.setAnchoredPosition({box.anchoredPosition().x, hasBar ? lowerPlace : lowerPlace + barHeight});
}
