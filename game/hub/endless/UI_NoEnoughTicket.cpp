#include "game/hub/endless/UI_NoEnoughTicket.h"

#include "engine/gui/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/DailyCount.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/ui/hints/GUI_HintPanel.h"

// The last count at which another video may be watched.
static constexpr int WatchAdTicketNum = 4;
static const DailyCount watchedVideos("WatchVideoTicket", "saveTicketDay", "saveTicketMonth");

static void hint(const char* key)
{
    GUI_HintPanel::Open().ShowHint(LocalizationManager::Instance().GetValue(key), HintAnimType::eShowVit);
}

static int videosLeft()
{
    return WatchAdTicketNum + 1 - watchedVideos.Today();
}

UI_NoEnoughTicket::UI_NoEnoughTicket(GUI_CompoundPanel& hub) : OfferWindow(hub, "Root_NoEnoughTicket")
{
    OnButton("Btn_adRecv", [this] { OnClickADRecv(); });
    OnButton("Btn_back", [this] { Hide(); });
    SetVideo(SdkType::video_Ticket, [this] { TicketVideoSucceed(); });
    for (const char* const button : {"img_endless", "Btn_Ticket"})
        hub.OnButton(std::string("Root_Top/Top/Root_endless/") + button,
                     [this] { Offer("stamina-offer", "stamina-used-up"); });
}

void UI_NoEnoughTicket::ShowShortage()
{
    Offer("ticket-short", "ticket-none");
}

void UI_NoEnoughTicket::Offer(const char* title, const char* usedUp)
{
    if (videosLeft() <= 0)
        return hint(usedUp);
    Root_scale.get<Text>("Txt_itle1").setKey(title);
    ShowNumberText();
    Show();
}

void UI_NoEnoughTicket::ShowNumberText() const
{
    Write("Number", LocalizationManager::Instance().GetValue("stamina-left", {std::to_string(videosLeft())}));
}

void UI_NoEnoughTicket::OnClickADRecv()
{
    if (EndlessTickets::Owned() >= EndlessTickets::MaxTicket)
        return hint("ticket-full");
    PlayVideo();
}

void UI_NoEnoughTicket::TicketVideoSucceed()
{
    watchedVideos.Add();
    EndlessTickets::Add(1);
    SDKManager::ServiceEvent("Pattern_Video");

    hub.Counters().FlyTickets(Root_scale.get("Btn_adRecv").worldPosition());
    ShowNumberText();
    Scheduler::get().after(
        HubCounters::iconsArrival, [this] { Hide(); }, this);
}
