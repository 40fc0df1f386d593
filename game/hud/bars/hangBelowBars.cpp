#include "game/hud/bars/hangBelowBars.h"

#include "engine/scene/Object.h"
#include "game/data/levels/LevelMessage.h"

void hangBelowBars(Object& box, float lowerPlace)
{
    static constexpr float barHeight = 116;
    const LevelAttackType type = LevelMessage::Instance().mAttacktype;
    const bool hasBar = type == LevelAttackType::LevelBoss || type == LevelAttackType::LevelDefemd;
    box.setAnchoredPosition({box.anchoredPosition().x, hasBar ? lowerPlace : lowerPlace + barHeight});
}
