/*
 * Fills one shop row for a single kind of card and sells that card. ChangeShowCompositePrice reads
 * level, price, stats, lock and free offer afresh and sets the texts and buttons from them, so it
 * has to run again after any of these has changed. Buy takes the coins through the board. The
 * video button only passes the tap on to FreeCardOffer, which checks the room, plays the ad and
 * hands out the card itself.
 */
#include "game/merge/shop/recruits/CompositeShopItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/TaskType.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/CardLook.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/shop/ShopContext.h"
#include "game/merge/shop/recruits/FreeCardOffer.h"
#include "game/ui/InputArea.h"

// For the analytics.
static constexpr const char* purchases[] = {"购买随机旷工", "购买随机勇士", "购买随机弓箭手", "购买随机法师"};

CompositeShopItem::CompositeShopItem(Object& row, int kind, const ShopContext& shop,
                                     const FreeCardOffer& freeCard)
    : row(row), face(row.get("Root_unLock")), kind(kind), shop(shop), freeCard(freeCard),
      price(face.get<Text>("Btn_buy/Root_unlock/Txt_coins"))
{
    // The two buttons are shown in turn by ChangeShowCompositePrice, so both get their taps here
    // once. The offer is captured by reference and has to outlive the row.
    onTap(shop.host, face.get("Btn_buy/Root_unlock"), [this] { Buy(); });
    onTap(shop.host, face.get("Btn_buy/Root_adFree"), [&freeCard] { freeCard.OnClickAdFree(); });
    for (const char* button : {"Btn_buy/Root_unlock", "Btn_buy/Root_adFree"})
        InputArea::AttachGUIOnDown(face.get(button), [] { SDKManager::ImpactFeedBack(0); });
}

BoardCard CompositeShopItem::Card() const
{
    return {kind, CardLevels::ShopLevel(kind)};
}

void CompositeShopItem::ChangeShowCompositePrice()
{
    const BoardCard card = Card();
    const CardStats::RoleInfo info = CardStats::GetRoleInfoByType(card);
    price.Show(CardStats::Price(card));
    face.get<Text>("Icon/dengji/Txt_level").setText(std::to_string(card.level));
    face.get<Text>("Txt_attack").setText(info.attack);
    face.get<Text>("Txt_attackSpeed").setText(info.attackSpeed);
    face.get<Text>("Txt_hp").setText(info.hp);
    if (!card.IsMiner())
        CardLook::ShowShopPicture(face.get<Image>("Icon"), card);

    // A free card does not need an unlocked kind. If a locked kind is free, the lock stays on the
    // row but loses its text, and the video button shows instead of the coin button.
    const bool isUnlocked = ArmyLevels::IsUnlocked(kind);
    const bool isFree = freeCard.Kind() == kind;
    face.get("Btn_buy/Root_unlock").setActive(isUnlocked && !isFree);
    face.get("Btn_buy/Root_adFree").setActive(isFree);
    row.get("Root_lock").setActive(!isUnlocked);
    row.get("Root_lock/Txt_lock").setActive(!isFree);
    row.get<Text>("Root_lock/Txt_lock").setText(CardLook::LockText(kind));
}

void CompositeShopItem::Buy() const
{
    GameAudio::PlaySingleClick();
    NewCompositeManager& board = NewCompositeManager::Instance();
    // Taken before the card is bought, so that the analytics get the price that was asked even if
    // the purchase changes it. If the board refuses, nothing below is counted or reported.
    const std::string coins = CardStats::Price(Card());
    if (!board.SpawnItem(coins, Card()))
        return;
    board.AddBuyCompositeAllCount();
    TaskDeedDone(TaskType::eShopBuyCard, 1);
    shop.hint.Tell(localText("shop-bought"));
    SDKManager::ServiceEvent("Button_1_Shop_Buy");
    // The kind is the index into the four names of purchases, so it has to lie between 0 and 3.
    Analyze::Instance().consumeCoinEvent("coin", "shop", "buy_card", purchases[kind], "1", coins, "");
}

bool CompositeShopItem::InsertShopItemFree()
{
    static constexpr float chance = 0.3f;
    return Random::game().range(0.0f, 1.0f) < chance;
}
