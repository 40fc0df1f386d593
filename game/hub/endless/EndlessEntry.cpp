/*
 * Leads the player from the hub into an endless run and keeps the ticket counter true on the way.
 * A click passes the season, the ticket and the play limit in turn, and the first that refuses
 * ends it with a hint or an offer. Each tick compares the tickets owned with knownTickets, which
 * lets a given ticket fly before the number changes. The head start for a video sets its flag and
 * then takes the same path as a click.
 */
#include "game/hub/endless/EndlessEntry.h"

#include "engine/gui/text/Text.h"
#include "game/app/ModeChoice.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/data/endless/createEndlessKeys.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/hub/offers/attack/UI_levelOne.h"
#include "game/hub/start/BattleStart.h"
#include "game/hub/start/ChallengePage.h"
#include "game/merge/UIManager.h"
#include "game/modes/endless/EndlessRecord.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

EndlessEntry::EndlessEntry(GUI_CompoundPanel& hub, ChallengePage& page, BattleStart& start,
                           UI_levelOne& headStart)
    : hub(hub), page(page), start(start), headStart(headStart), sign(hub), ticketOffer(hub)
{
    // The manager gets the address of a member, which is good for as long as this entry lives.
    UIManager::Instance().UI_NoEnoughTicket = &ticketOffer;
    hub.OnButton("Root_Bottom/Buttom/Btn_Endless", [this] { OnClickEndlessBtn(); });
    hub.OnButton("Root_Bottom/Buttom/Btn_level", [this] { OnClickLevelBtn(); });
    headStart.VideoWatched.Add([this] { Btn_levelVideoSucceed(); }, this);
    createEndlessKeys();
    EndlessTickets::InitialEndlessTicket();
}

// --- what is shown

void EndlessEntry::Enter()
{
    Refill();
    // Refill redraws on a change alone, so the first showing needs its own call.
    ShowTicket();
    sign.Show();

    Object& root = *hub.resource;
    // An open run has been paid for: going on costs no ticket, hence X0.
    const bool isPaid = EndlessTickets::IsRunOpen();
    root.get<Text>("Root_Bottom/Buttom/Btn_Endless/Txt_Endless")
        .setKey(isPaid ? "endless-continue" : "endless-start");
    root.get<Text>("Root_Bottom/Buttom/Btn_Endless/Text").setText(isPaid ? "X0" : "X1");
    root.get<Text>("Root_EndlessLevel/txt_Level").setText(std::to_string(EndlessRecord::MaxEndlessLevel()));
}

void EndlessEntry::Run()
{
    // Whoever gives a ticket lets it fly; the counter follows when it has arrived.
    if (knownTickets != EndlessTickets::Owned()) {
        // Noted at once, while the label waits. Going from 2 to 3 tickets, the next tick already
        // finds 3 equal to 3 and schedules nothing more.
        knownTickets = EndlessTickets::Owned();
        Scheduler::get().after(
            HubCounters::iconsArrival, [this] { ShowTicket(); }, this);
    }
    // In every mode: the shop must not sell a ticket that is due. While a run starts, the counter shows what
    // it has cost.
    if (hub.IsCanOnClick())
        Refill();

    if (ModeChoice::CurModeType != ModeType::endlessType)
        return;
    sign.Run();
    // The season can end while the window asks for a video. A video already pending keeps the
    // window open.
    if (headStart.IsAsking() && !SDKManager::IsVideoPending() && sign.IsClosed())
        headStart.ShowHidelevelOne(false);
}

void EndlessEntry::Refill()
{
    EndlessTickets::SendTicketHourly();
    EndlessTickets::AddTicketDay();
    // Tickets from time have no flight, so they are shown at once. This runs after the comparison
    // in Run, which would otherwise delay them.
    if (knownTickets != EndlessTickets::Owned())
        ShowTicket();
}

void EndlessEntry::ShowTicket()
{
    knownTickets = EndlessTickets::Owned();
    hub.resource->get<Text>("Root_Top/Top/Root_endless/EndlessText")
        .setText(std::to_string(knownTickets) + "/" + std::to_string(EndlessTickets::MaxTicket));
    page.Show();
}

void EndlessEntry::WaitForTicket()
{
    Object& AnimTicket = hub.resource->get("Root_Top/Top/Root_endless/viticonn");
    AnimTicket.setActive(true);
    // Also brings knownTickets down to the new number, or Run would take the spent ticket for a
    // given one.
    ShowTicket();
    start.HoldHub([&AnimTicket] { AnimTicket.setActive(false); });
}

// --- starting

void EndlessEntry::OnClickEndlessBtn()
{
    // The order matters: StartEndlessBtn can join a season, which must not happen when the hub
    // can't start anything.
    if (!start.CanStart() || !StartEndlessBtn())
        return;
    // Read before BeginRun. A run that is still open passes both the ticket check and the play
    // limit.
    const bool isNew = !EndlessTickets::IsRunOpen();
    if (isNew && EndlessTickets::Owned() < 1)
        return ticketOffer.ShowShortage();

    // The count is brought up to date before it is compared.
    PlayerDate::UpdateEndLessTime();
    const bool hasPlayedEnough = PlayerDate::mPlayEndLessCount == PlayerDate::mMaxPlayEndLessCount;
    if (isNew && hasPlayedEnough)
        return GUI_HintPanel::Open().ShowRootEndLess();
    // Not sent for a continued run when no ticket is left and the limit is reached. A new run that
    // gets here has a ticket, so it is sent.
    if (EndlessTickets::Owned() > 0 || !hasPlayedEnough)
        SDKManager::ServiceEvent("Button_1_Endless_Play");
    if (EndlessTickets::BeginRun())
        WaitForTicket();
    EndLessStartGame();
}

bool EndlessEntry::StartEndlessBtn()
{
    const auto season = sign.Season();
    // Without network time there is no season to check or join, and the mode counts as open.
    const EndlessSeason::State state = season ? season->Check() : EndlessSeason::State::Open;
    // A due season begins with the click, not when the hub opens. It then passes like an open one,
    // as the return refuses Closed alone.
    if (state == EndlessSeason::State::Due) {
        BuffManager::Instance().EveryWeekly();
        EndlessRecord::IntoMaxLevel();
        season->Join();
    }
    return state != EndlessSeason::State::Closed;
}

void EndlessEntry::EndLessStartGame()
{
    start.HoldHub([] { BattleStart::StartInterimAnim(); });
}

void EndlessEntry::OnClickLevelBtn()
{
    // Checked before the offer, so that nobody watches a video for a season that is closed.
    if (sign.IsClosed())
        return GUI_HintPanel::Open().ShowHint(localText("season-closed"), HintAnimType::eShowVit);
    headStart.ShowHidelevelOne(true);
}

void EndlessEntry::Btn_levelVideoSucceed()
{
    // The flag comes first, so that the page and the run below can see it. The click still applies
    // its ticket and limit checks.
    ModeLogicManager::Instance().Is_level = 1;
    page.Show();
    OnClickEndlessBtn();
    SDKManager::ServiceEvent("Btn_nwcthoth");
}
