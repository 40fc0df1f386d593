/*
 * Books the coins of a lost battle as soon as its result opens, then lets the player leave in one
 * of two ways. The two plain buttons lead to Claim and back through EndBack, the accepted skip
 * offer to the next battle. Both go through TakeCoins, where isGetAward lets the first one decide.
 */
#include "game/result/layouts/LossLayout.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/result/GUI_EndPanel.h"
#include "game/result/offers/GUI_SkipPanel.h"
#include "game/ui/InputArea.h"

LossLayout::LossLayout(GUI_EndPanel& panel) : panel(panel)
{
    for (const char* const button : {"Failed/Btn_Normal", "Failed/Btn_Retun"})
        InputArea::AttachGUIOnClick(panel, button, [this] { Claim(); });
}

void LossLayout::Begin(const BattleResult& result)
{
    isGetAward = false;
    mEndAwardCoin = panel.mEndBaseCoinCount();
    // Booked here and not in Claim, so the later flight of coins merely shows what the profile
    // already has.
    PlayerDate::ChangeCoinCount(std::to_string(mEndAwardCoin), true);
    const bool maySkip = PlayerDate::ChangeSkipPanelFailedInfo();
    result.ReportNormalBattle();

    const Object& root = *panel.resource;
    for (const char* const part : {"Failed", "Txt_Time", "Txt_Harm", "Txt_Goid"})
        root.get(part).setActive(true);
    root.get<Text>("Failed/Text").setText(BattleResult::RankLine(result.DrawRank()));
    root.get<Text>("Txt_Time/Time").setText(Global::FormatIntToStringDate(result.mGameTime));
    root.get<Text>("Txt_Harm/harm").setText(std::to_string(result.harmEnd));
    for (const char* const label : {"Txt_Goid/harm", "Failed/Btn_Normal/CoinCount"})
        root.get<Text>(label).setText(shortCoins(mEndAwardCoin));

    // Asked for only now, when the labels behind the offer are filled.
    if (maySkip)
        GUI_SkipPanel::Offer([this] { OnClickSkipBtn(); });
}

void LossLayout::Claim()
{
    // TakeCoins has its own guard, but without this one a second tap would repeat the sound and
    // the report.
    if (isGetAward)
        return;
    UIBase::PlayBtnSound();
    TakeCoins([this] { panel.EndBack(); });
    BattleResult::ReportClaim(mEndAwardCoin);
}

void LossLayout::OnClickSkipBtn()
{
    TakeCoins([this] { panel.StartNextBattle(); });
}

void LossLayout::TakeCoins(const std::function<void()>& leave)
{
    // Tests and sets the flag in one step. A later call drops its leave function, so the panel
    // isn't left twice.
    if (!std::exchange(isGetAward, true))
        panel.FlyCoinsThen(mEndAwardCoin, panel.resource->get("Failed/Btn_Normal/CoinCount").worldPosition(),
                           leave);
}
