/*
 * Keeps the cards' raised income in step with the countdown of its boost. Begin and each second
 * write the current state anew, so the end needs no handler of its own.
 */
#include "game/merge/boosts/UI_CountDownTime.h"

#include "game/app/host/SdkType.h"
#include "game/merge/cards/CardIncome.h"

const BoostButton::Kind UI_CountDownTime::fiveTimes{
    .secondsKey = "doubleCoinsTimer",
    .lessonKey = "mIsShowOverTutorialDoubleCard",
    .label = "Txt_doub",
    .lesson = "Tutorial_Double",
    .greeting = "boost-income-begun",
    .placement = SdkType::Compound_DoubleCoin,
    .video = {"merge", "online_coin", "coin", "卡牌5倍收益", "online_coin_Synchronised_time"},
    .clicksWhileRunning = true};

UI_CountDownTime::UI_CountDownTime(Object& root, const BoardHost& host, CardIncome& income,
                                   const BoostButton& other)
    : BoostButton(root, host, fiveTimes), income(income), other(other)
{
}

void UI_CountDownTime::Second()
{
    // In the call for the last second IsRunning is false, and that ends the raised income.
    income.SetDoubleCoins(IsRunning());
}
