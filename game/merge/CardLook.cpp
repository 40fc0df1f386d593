/*
 * Turns a card into the names of its sprites and into texts, and puts them on the widgets that the
 * caller hands in. Nothing is kept between calls.
 */
#include "game/merge/CardLook.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/ui/showSprite.h"

// Indexed by the card's kind, so the order matters and kinds run from 0 to 3.
static constexpr const char* badges[] = {"level-miner", "level-warrior", "level-archer", "level-mage"};

static void showTiered(Image& image, const char* family, const char* joint, BoardCard card)
{
    // Kind 2 in tier 3 gives "itemBg2_3" on the board and "shopItem2lv3" in the shop.
    const std::string tier = std::to_string(ArmyLevels::Tier(card.level));
    showSprite(image, family + std::to_string(card.kind) + joint + tier);
}

void CardLook::ShowPicture(Image& image, BoardCard card)
{
    showTiered(image, "itemBg", "_", card);
}

void CardLook::ShowShopPicture(Image& image, BoardCard card)
{
    showTiered(image, "shopItem", "lv", card);
}

void CardLook::ShowBuffPicture(Image& image, BoardCard card)
{
    showTiered(image, "itemBgtou", "_", card);
}

void CardLook::ShowLevel(Image& badge, Text& number, BoardCard card)
{
    showSprite(badge, badges[card.kind]);
    number.setText(std::to_string(card.level));
}

std::string CardLook::LockText(int kind)
{
    // The stored number is shown one higher: 4 reads as 5.
    return localText("army-locked", {std::to_string(PlayerDate::mGameCreteLockList.at(size_t(kind)) + 1)});
}
