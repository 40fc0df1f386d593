#pragma once

#include <functional>

#include "game/app/saving/DailyCount.h"
#include "game/merge/boosts/BoostButton.h"

class BinHint;
class BuyButton;

// The boost in which the board plays by itself: it buys a card every second and merges pair after pair.
class UI_AutoTimerDown : public BoostButton
{
public:
    UI_AutoTimerDown(engine::Object& root, const BoardHost& host, BuyButton& buyButton, BinHint& binHint);

    // Looks for the next pair, unless one is still merging.
    void AutoCompositeEnter();
    void MergeSettled() { isAutoComposite = false; }

    std::function<void()> begun;

private:
    bool IsLessonDue() const override;
    bool HasFreeUse() const override;
    void TakeFreeUse() override;
    bool JudgeUse() const override;
    void Granted() override;
    void Begin() override;
    void Second() override;
    bool IsAtWork() const;

    static const Kind automatic;

    BuyButton& buyButton;
    BinHint& binHint;
    const DailyCount freeUses{"dailyFreeComposite", "saveAddDailyFreeCompositeDay",
                              "saveAddDailyFreeCompositeMonth"};
    bool isAutoComposite = false;
};
