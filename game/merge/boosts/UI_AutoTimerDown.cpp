/*
 * Lets the board buy and merge by itself while the boost runs. Each counted second tries one quiet
 * purchase. Merging is a chain instead: AutoCompositeEnter starts one merge and sets
 * isAutoComposite, and no other begins here until MergeSettled has cleared it and
 * AutoCompositeEnter is called again. A paused board holds back both.
 */
#include "game/merge/boosts/UI_AutoTimerDown.h"

#include "game/app/TaskType.h"
#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/buying/BuyButton.h"
#include "game/merge/hints/BinHint.h"
#include "game/ui/hints/GUI_HintPanel.h"

// Each day.
static constexpr int FreeAuto = 3;
// The lesson waits until the player can afford to watch it.
static const char* const lessonCards = "20";

const BoostButton::Kind UI_AutoTimerDown::automatic{
    .secondsKey = "autoCoinsComposite",
    .lessonKey = "mIsShowOverTutorialAutoCard",
    .label = "Txt_IOS",
    .lesson = "Tutorial_Auto",
    .greeting = "boost-auto-begun",
    .placement = SdkType::Compound_AutoComposite,
    .video = {"merge", "auto_merge", "card", "合成", "auto_merge_Synchronised_time"}};

UI_AutoTimerDown::UI_AutoTimerDown(Object& root, const BoardHost& host, BuyButton& buyButton,
                                   BinHint& binHint)
    : BoostButton(root, host, automatic), buyButton(buyButton), binHint(binHint)
{
}

// --- what it costs

bool UI_AutoTimerDown::IsLessonDue() const
{
    // The coins must cover twenty cards: at a price of 50 the lesson waits for 1000.
    return PlayerDate::mCurFailedGameState && NewCompositeManager::IsEnoughCoins(CoinUnit::GetStringMultiply(
                                                  CardStats::GetSpawnCoins(), lessonCards));
}

bool UI_AutoTimerDown::HasFreeUse() const
{
    // Counts of 0, 1 and 2 pass; from 3 on the button asks for a video until the next day.
    return freeUses.Today() < FreeAuto;
}

void UI_AutoTimerDown::TakeFreeUse()
{
    // The device's own date could be turned on for more.
    if (Global::CheckServerTime())
        return GUI_HintPanel::Open().ShowHint(localText("try-later"), HintAnimType::eNetWorkTips);
    freeUses.Add();
    Grant();
    // The use is already counted here, so the first of the day reports 3 - 1 = 2 left.
    const std::string left = std::to_string(FreeAuto - freeUses.Today());
    GUI_HintPanel::Open().ShowHint(localText("boost-auto-left", {left}), HintAnimType::eShowVip);
}

// On a full board without a pair there is nothing to do until a card is sold.
bool UI_AutoTimerDown::JudgeUse() const
{
    // FirstPair also finds cards that are busy, so a pair that cannot merge at this moment still
    // keeps the board from counting as stuck.
    const bool isStuck = NewCompositeManager::Instance().IsFullGrid() && !NewCompositeManager::FirstPair();
    if (isStuck)
        binHint.MoveTavline();
    return !isStuck;
}

void UI_AutoTimerDown::Granted()
{
    // Grant calls this, but Resume goes straight to Begin, so a boost that is taken up again does
    // not count twice for the task.
    PlayerDate::CountAd();
    TaskDeedDone(TaskType::eAuto, 1);
}

// --- its work

bool UI_AutoTimerDown::IsAtWork() const
{
    return IsRunning() && !NewCompositeManager::Instance().IsPaused();
}

void UI_AutoTimerDown::Begin()
{
    begun();
    // The first merge and the first purchase come at once, not a second later.
    AutoCompositeEnter();
    Second();
}

void UI_AutoTimerDown::Second()
{
    // In the last second IsRunning is already false and nothing is bought; the purchase in Begin
    // makes up for it.
    if (IsAtWork())
        buyButton.BuyQuietly();
}

void UI_AutoTimerDown::AutoCompositeEnter()
{
    if (!IsAtWork() || isAutoComposite)
        return;

    NewCompositeManager& board = NewCompositeManager::Instance();
    if (auto pair = board.DetectedComposite()) {
        // Pairs come in the order of the board; the draw lets either card be the one that moves.
        if (Utils::GetRandomInt(0, 1) == 1)
            std::swap(pair->first, pair->second);
        // Set before the call: if the merge settled within it, setting the flag afterwards would
        // block all later pairs.
        isAutoComposite = true;
        board.CompositeItem(pair->first, pair->second, Merger::Automatic);
    } else if (!NewCompositeManager::IsCanCompound()) {
        // Reached only when no two slots are alike, not even two empty ones. If a pair exists but
        // is busy, the method just returns and the next call looks again.
        binHint.MoveTavline();
    }
}
