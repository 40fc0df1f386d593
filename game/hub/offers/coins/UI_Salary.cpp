/*
 * Offers the salary: a window with an amount of coins that the player takes by watching a video or
 * turns down. The amount is worked out when the window opens and kept in coinStr, which the text,
 * the report and the payment share. Either answer is recorded in ChapterPrizes before the
 * listeners hear of it.
 */
#include "game/hub/offers/coins/UI_Salary.h"

#include "game/app/host/SdkType.h"
#include "game/data/boxes/ChapterPrizes.h"
#include "game/data/coins/UIStringCounter.h"

UI_Salary::UI_Salary(GUI_CompoundPanel& hub)
    : CoinOffer(hub, "Root_salary",
                {.main = "main",
                 .sub = "move_reward",
                 .type = "coin",
                 .name = "1",
                 .idKey = "move_reward_Synchronised_time",
                 .num = [this] { return coinStr; }})
{
    OnButton("Btn_ad", [this] { PlayVideo(); });
    OnButton("Btn_back", [this] { OnClickBackBtn(); });
    SetVideo(
        SdkType::Compound_Salary, [this] { VideoSucceed(); }, &report);
}

bool UI_Salary::IsWaiting()
{
    return ChapterPrizes::IsSalaryDue();
}

void UI_Salary::ShowHideSalaryPanel(bool isShow)
{
    if (!isShow)
        return Hide();
    // This has to come before Expose, because the report reads coinStr through its callback.
    coinStr = CoinsFor(FormulaPurpose::SalaryCoins);
    WriteGain("Txt_coins", coinStr);
    report.Expose();
    Show();
}

void UI_Salary::OnClickBackBtn()
{
    ChapterPrizes::SetSalaryAnswered();
    ShowHideSalaryPanel(false);
    Answered.Tell(Answer::Declined);
}

void UI_Salary::VideoSucceed()
{
    ChapterPrizes::SetSalaryAnswered();
    PayForVideo(coinStr, "Btn_ad", [this] { ShowHideSalaryPanel(false); });
    Answered.Tell(Answer::Taken);
}
