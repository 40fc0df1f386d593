/*
 * Fills one shared card with the icon, the title and a randomly picked tip for a kind of enemy.
 */
#include "game/hud/news/NewEnemyTip.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/showSprite.h"

void NewEnemyTip::ShowStateImg(bool)
{
    // Hidden whatever the flag says, so a tip that was up does not come back with the rest.
    panel.resource->get("TipsNewMonster").setActive(false);
}

void NewEnemyTip::ShowNewTipsMonster(int id)
{
    static const std::string kinds[] = {"warrior", "archer", "mage"};
    static constexpr int tips = 3;
    Object& card = panel.resource->get("TipsNewMonster");
    // Off and on again, so that a card that is still up is activated anew.
    card.setActive(false);
    card.setActive(true);
    if (id < 0 || id >= int(std::size(kinds)))
        return;

    const std::string& kind = kinds[id];
    const std::string tip = std::to_string(Random::decoration().range(0, tips));

    showSprite(card.get<Image>("BG/Icon"), "monster-" + kind);
    card.get<Text>("BG/Title").setKey(kind);
    card.get<Text>("BG/Text").setKey(kind + "-tip-" + tip);
}
