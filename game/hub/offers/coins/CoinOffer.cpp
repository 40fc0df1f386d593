/*
 * Pays the answer of a coin window. Both ways of paying take the answer, let the coins fly from a
 * part of the window to their counter, and then report the gain as free or as earned by a video.
 * Amounts travel as full strings and are shortened only for display.
 */
#include "game/hub/offers/coins/CoinOffer.h"

#include "game/app/host/Analyze.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

CoinOffer::CoinOffer(GUI_CompoundPanel& hub, std::string_view path, VideoOffer report)
    : OfferWindow(hub, path), report(std::move(report))
{
}

void CoinOffer::Pay(const std::string& coins, std::string_view from, Action arrived)
{
    TakeAnswer();
    hub.Counters().PlayCoinFly(coins, Root_scale.get(from).worldPosition(), std::move(arrived));
}

void CoinOffer::PayFree(const std::string& coins, std::string_view from, Action arrived)
{
    Pay(coins, from, std::move(arrived));
    // The report is read at the moment of paying, so a window that changes its place or name on
    // opening is counted under the new one.
    Analyze::Instance().gainCoinEvent("coin", report.main, report.sub, "free", "0", coins);
}

void CoinOffer::PayForVideo(const std::string& coins, std::string_view from, Action arrived,
                            const std::string& factor)
{
    Pay(coins, from, std::move(arrived));
    Analyze::Instance().gainCoinEvent("coin", report.main, report.sub, "ad", factor, coins);
}

std::string CoinOffer::CoinsFor(FormulaPurpose purpose)
{
    // The army's average level goes into the formula, so the same offer changes its worth as the
    // army grows.
    return UIStringCounter::GetCoinsByFormulaPurpose("1", ArmyLevels::GetShowListAverageLVAll(), false,
                                                     purpose);
}

void CoinOffer::WriteCoins(std::string_view path, const std::string& coins) const
{
    Write(path, shortCoins(coins));
}

void CoinOffer::WriteGain(std::string_view path, const std::string& coins) const
{
    Write(path, "+" + shortCoins(coins));
}
