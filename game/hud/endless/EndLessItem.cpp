/*
 * Fills a card's pictures and words from a buff; the type selects whether they tell of the buff
 * itself, of the player's stock of it or of its category. Each call sets all these parts anew,
 * colours and counter included, so a card can be used again for another buff or type.
 */
#include "game/hud/endless/EndLessItem.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/ui/showSprite.h"

static constexpr Colour spentColour{0.55f, 0.55f, 0.6f, 1};

// In the colour of the troops that it is for.
static std::string windowOf(const BuffDate& buff)
{
    // The end of the sprite's name decides: one that ends in "archer" gives "frame-archer", and
    // one that fits none of the three gets the miner's frame.
    for (const char* const kind : {"warrior", "archer", "mage"})
        if (buff.typeSpreteName.ends_with(kind))
            return std::string("frame-") + kind;
    return "frame-miner";
}

static std::string descriptionOf(const BuffDate& buff, EndLessBuffType type)
{
    // The introduction is told whether the player already has the buff; null from GetBuffPlayDate
    // means not yet.
    if (type == EndLessBuffType::eNormalBuff)
        return buff.GetBuffIntroduce(BuffManager::Instance().GetBuffPlayDate(buff.buffId) != nullptr);
    return type == EndLessBuffType::eHaveBuff ? buff.GetMytip() : buff.buffTypeString();
}

void EndLessItem::UpdateBuffDate(const BuffDate& buff, EndLessBuffType type) const
{
    const bool isCategory = type == EndLessBuffType::eInfoBuff;
    showSprite(card.get<Image>("Window"), windowOf(buff));
    showSprite(card.get<Image>("Icon"), isCategory ? buff.buffSprite : buff.buffNameSprite);
    showSprite(card.get<Image>("Hero"), buff.typeSpreteName);
    card.get<Text>("Name").setText(isCategory ? buff.buffTypeName() : buff.Name());
    card.get<Text>("Des").setText(descriptionOf(buff, type));
    const bool isSpent = type == EndLessBuffType::eHaveBuff && BuffManager::IsSpent(buff);
    for (const char* const part : {"Window", "Icon", "Hero"})
        card.get<Image>(part).setColour(isSpent ? spentColour : white);
    card.get("LevelBg").setActive(type == EndLessBuffType::eHaveBuff);
    card.get<Text>("LevelBg/Count").setText(std::to_string(buff.buffCount));
}
