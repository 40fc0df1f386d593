/*
 * Offers one endless ticket for a video, both from the ticket display in the top bar and when a
 * run lacks one. The base class runs the window and its limits; this code supplies the fullness
 * test and the reward.
 */
#include "game/hub/endless/UI_NoEnoughTicket.h"

#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

static constexpr int WatchAdTicketNum = 4;

UI_NoEnoughTicket::UI_NoEnoughTicket(GUI_CompoundPanel& hub)
    : RefillOffer(hub, "Root_NoEnoughTicket",
                  {.watched = {"WatchVideoTicket", "saveTicketDay", "saveTicketMonth"},
                   .lastVideo = WatchAdTicketNum,
                   .shortTitle = "ticket-short",
                   .shortHint = "ticket-none",
                   .fullHint = "ticket-full",
                   .hideAfter = HubCounters::iconsArrival})
{
    SetVideo(SdkType::video_Ticket, [this] { TicketVideoSucceed(); });
    for (const char* const button : {"img_endless", "Btn_Ticket"})
        hub.OnButton(std::string("Root_Top/Top/Root_endless/") + button, [this] { ShowOffer(); });
}

bool UI_NoEnoughTicket::IsFull() const
{
    // At least, not equal: a stock above the maximum counts as full too.
    return EndlessTickets::Owned() >= EndlessTickets::MaxTicket;
}

void UI_NoEnoughTicket::TicketVideoSucceed()
{
    CountVideo();
    // EndlessEntry::Run sees the new number and holds the counter back for iconsArrival, the time
    // this window also takes to hide.
    EndlessTickets::Add(1);
    SDKManager::ServiceEvent("Pattern_Video");
    hub.Counters().FlyTickets(ButtonPlace());
}
