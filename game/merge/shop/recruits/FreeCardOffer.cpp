/*
 * Decides when a kind of card can be had for a video, and puts the card on the board afterwards.
 * It runs in a circle: a wait, the roll in ShowFree, an offer that stands until it is taken, and
 * VideoSucceed, which starts the next wait. The kind is empty except while an offer stands, and
 * the owner is called at both ends of an offer to redraw the rows.
 */
#include "game/merge/shop/recruits/FreeCardOffer.h"

#include "game/app/TaskType.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/shop/ShopContext.h"

static constexpr float rollSeconds = 180;
static constexpr float offerChance = 0.6f;
static constexpr int lastLevelWithoutOffers = 5;

const VideoOffer FreeCardOffer::video{"shop", "free_soilder", "buy_card", "免费卡牌",
                                      "free_soilder_Synchronised_time"};

FreeCardOffer::FreeCardOffer(const ShopContext& shop, std::function<void()> changed)
    : shop(shop), changed(std::move(changed))
{
    SDKManager::SetAdHandlers(SdkType::Compound_ShopCardFree, video.Handlers([this] { VideoSucceed(); }),
                              this);
    // The saved time is capped at one full wait, so a clock that was set back cannot delay the
    // roll for long: 500 seconds left become 180. A roll that is already due waits one tick, so
    // that the owner is not called from inside this constructor.
    if (const int64_t left = shopFreeTimer - Utils::GetNowTimeStampSeconds(); left > 0)
        UpdateShopFreeTimer(std::min(float(left), rollSeconds));
    else
        Scheduler::get().afterTicks(
            1, [this] { ShowFree(); }, this);
}

void FreeCardOffer::ShowFree()
{
    if (PlayerDate::mPlayLevel <= lastLevelWithoutOffers || Utils::GetRandomFloat(0, 1) >= offerChance)
        return UpdateShopFreeTimer(rollSeconds);
    // Locked kinds are not left out of the draw.
    kind = Utils::GetRandomInt(0, ArmyLevels::kinds - 1);
    changed();
}

void FreeCardOffer::UpdateShopFreeTimer(float seconds)
{
    nextRoll = Utils::GetNowTimeStampSeconds() + int64_t(seconds);
    Scheduler::get().after(
        seconds, [this] { ShowFree(); }, this);
}

void FreeCardOffer::OnClickAdFree() const
{
    GameAudio::PlaySingleClick();
    // Asked before the ad, so that nobody watches a video for a card that finds no place.
    if (!NewCompositeManager::Instance().JudgeRoom())
        return;
    video.Click();
    SDKManager::PlayAds(SdkType::Compound_ShopCardFree);
}

void FreeCardOffer::VideoSucceed()
{
    NewCompositeManager& board = NewCompositeManager::Instance();
    // If the board does not take the card, the kind stays set and the offer stands for another
    // try.
    if (!kind || !board.SpawnItem("", {*kind, CardLevels::ShopLevel(*kind)}))
        return;
    // Has to be empty before the owner is called, or the row would still be drawn as free.
    kind.reset();
    PlayerDate::CountAd();
    TaskDeedDone(TaskType::eShopBuyCard, 1);
    UpdateShopFreeTimer(rollSeconds);
    shop.hint.Tell(localText("shop-bought"));
    changed();
}
