#include "game/merge/CardLook.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/merge/common/pageHelpers.h"

static constexpr const char* badges[] = {"level-miner", "level-warrior", "level-archer", "level-mage"};

static void showTiered(Image& image, const char* family, const char* joint, BoardCard card)
{
    const std::string tier = std::to_string(CardLook::Tier(card.level));
    CardLook::ShowSprite(image, family + std::to_string(card.kind) + joint + tier);
}

int CardLook::Tier(int level)
{
    return std::min(level / 10 + 1, highestTier);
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
    ShowSprite(badge, badges[card.kind]);
    number.setText(std::to_string(card.level));
}

std::string CardLook::LockText(int kind)
{
    return localText("army-locked", {std::to_string(PlayerDate::mGameCreteLockList.at(size_t(kind)) + 1)});
}

void CardLook::ShowSprite(Image& image, const std::string& picture)
{
    image.setSprite(ABManagerDepend::Instance().GetResource<Sprite>("multi/normalaltas", picture + "sp"));
}
