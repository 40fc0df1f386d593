/*
 * Takes the scene object of one box through its states. ResetInfo closes it, Open remembers the
 * content and starts the lid clip, and ShowContent then swaps the closed half, "Box", for "Award",
 * so it needs an Open before it. What the award shows is worked out at each call by lookOf from
 * EndBoxes::GrantOf. Nothing is paid here.
 */
#include "game/result/boxes/EndBoxItem.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/ui/showSprite.h"

namespace {

// Of a kind, for each step of a box's gift to the next battle.
constexpr int giftedTroops = 5;

// The tier comes from the level that the kind has at the time of the call, so the same kind can
// get another card after a promotion.
std::string cardOf(int kind)
{
    const int tier = ArmyLevels::Tier(ArmyLevels::Of(kind));
    return "itemBg" + std::to_string(kind) + "_" + std::to_string(tier);
}

struct Look
{
    std::string sprite;
    const char* key;
    int64_t amount;
};

// The three opening boxes count their troops in fives: a doubled openingTenGongjian has a
// buffValue of 2 and shows 10. A content without a case of its own is shown as coins.
Look lookOf(EndBoxType content, const EndBoxes& boxes, EndBoxes::Worth worth)
{
    using enum EndBoxType;
    const EndBoxes::Grant grant = EndBoxes::GrantOf(content, worth);
    switch (content) {
    case Vit:
        return {"battery", "box-stamina", grant.vit};
    case SuperSoldier:
        return {"itemBg1_8", "box-super", grant.buffValue};
    case OneCorpsPromote:
    case ThreeCorpsPromote:
        return {cardOf(boxes.PromoteId()), "box-level", grant.levels};
    case openingTenyongshi:
        return {cardOf(1), "box-warriors", grant.buffValue * giftedTroops};
    case openingTenGongjian:
        return {cardOf(2), "box-archers", grant.buffValue * giftedTroops};
    case openingFivefashi:
        return {cardOf(3), "box-mages", grant.buffValue * giftedTroops};
    case doubleAttack:
        return {"swords", worth == EndBoxes::Worth::Plain ? "box-attack" : "box-attack-long",
                grant.doubleAttack};
    default:
        return {"coins", "box-coins", boxes.CoinsOf(content, worth)};
    }
}

} // namespace

void EndBoxItem::ResetInfo()
{
    isOpen = false;
    box.get("Box").setActive(true);
    box.get("Award").setActive(false);
    box.get<Animator>("Box/Box").rebind();
}

vec3 EndBoxItem::Place() const
{
    return box.worldPosition();
}

void EndBoxItem::ShowTutorialTips(bool isShow)
{
    box.get("TutorialTips").setActive(isShow);
}

void EndBoxItem::Shake()
{
    PlayBoxAnim("Btn_CountAwardAnim_1");
}

void EndBoxItem::AskForKey()
{
    PlayBoxAnim("Btn_CountAwardAnim_1_dianji");
    box.get<Text>("Box/Box/NeedKey").setKey("need-key");
}

void EndBoxItem::ForgetKey()
{
    box.get<Text>("Box/Box/NeedKey").setText("");
}

void EndBoxItem::Open(EndBoxType found)
{
    // Set when the lid starts, not at the reveal: KeyBoxes passes over open boxes, so a second tap
    // in between takes no further key.
    isOpen = true;
    content = found;
    PlayBoxAnim("Btn_CountAwardAnim_1_open");
}

// Can run twice for one box, with Plain and again with Doubled. A result of 0 tells KeyBoxes that
// there are no coins to fly.
int64_t EndBoxItem::ShowContent(const EndBoxes& boxes, EndBoxes::Worth worth)
{
    const Look look = lookOf(content, boxes, worth);
    const std::string amount = shortCoins(look.amount);
    box.get("Box").setActive(false);
    box.get("Award").setActive(true);
    box.get<Animator>("Award").play("Enter");
    showSprite(box.get<Image>("Award/Icon"), look.sprite);
    box.get<Text>("Award/Des").setText(localText(look.key, {amount}));
    box.get("Award/Icon/LevelUp").setActive(EndBoxes::GrantOf(content, worth).levels > 0);
    return boxes.CoinsOf(content, worth);
}

void EndBoxItem::PlayBoxAnim(const char* clip)
{
    box.get<Animator>("Box/Box").play(clip);
}
