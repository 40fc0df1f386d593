/*
 * Sets a box's height by the kind of level: lowerPlace where a boss or waves have a bar, 116
 * higher on the others.
 */
#include "game/hud/bars/hangBelowBars.h"

#include "engine/scene/Object.h"
#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"

void hangBelowBars(Object& box, float lowerPlace)
{
    static constexpr float barHeight = 116;
    const LevelKind::Enemy enemy = GUI_GamePanel::Level().Kind().enemy;
    const bool hasBar = enemy == LevelKind::Enemy::Boss || enemy == LevelKind::Enemy::Waves;
    box.setAnchoredPosition({box.anchoredPosition().x, hasBar ? lowerPlace : lowerPlace + barHeight});
}
