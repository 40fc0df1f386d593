#pragma once

#include "game/merge/boosts/BoostButton.h"

class CardIncome;

// The boost in which all cards earn five times as much.
class UI_CountDownTime : public BoostButton
{
public:
    // Its lesson waits for that of the other boost.
    UI_CountDownTime(engine::Object& root, const BoardHost& host, CardIncome& income,
                     const BoostButton& other);

private:
    bool IsLessonDue() const override { return !other.IsLessonShown(); }
    void Begin() override { Second(); }
    void Second() override;

    static const Kind fiveTimes;

    CardIncome& income;
    const BoostButton& other;
};
