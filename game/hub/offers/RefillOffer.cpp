/*
 * Offers a refill for a video, up to a daily number of them. ShowOffer and ShowShortage differ
 * only in their texts and meet in Offer, which either shows a hint or fills in and opens the
 * window. The count in terms.watched decides what is left, and CountVideo raises it and closes the
 * window after a delay.
 */
#include "game/hub/offers/RefillOffer.h"

#include "engine/gui/text/Text.h"
#include "engine/scene/Scheduler.h"
#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

static void hint(const char* key)
{
    GUI_HintPanel::Open().ShowHint(localText(key), HintAnimType::eShowVit);
}

RefillOffer::RefillOffer(GUI_CompoundPanel& hub, std::string_view path, const Terms& terms)
    : OfferWindow(hub, path), terms(terms)
{
    OnButton("Btn_adRecv", [this] { OnClickADRecv(); });
    OnButton("Btn_back", [this] { Hide(); });
}

void RefillOffer::ShowOffer()
{
    Offer("stamina-offer", "stamina-used-up");
}

void RefillOffer::ShowShortage()
{
    Offer(terms.shortTitle, terms.shortHint);
}

void RefillOffer::Offer(const char* title, const char* usedUp)
{
    // A new day may have begun since the time was last read.
    if (terms.watched.Today() > 0 && !Global::CheckServerTime())
        SDKManager::SNTIME();
    // With no videos left the window stays shut, and the hint tells the reason that fits the
    // caller.
    if (VideosLeft() <= 0)
        return hint(usedUp);
    if (IsOpen())
        return;
    Root_scale.get<Text>("Txt_itle1").setKey(title);
    ShowNumberText();
    Show();
    Shown();
}

int RefillOffer::VideosLeft() const
{
    // lastVideo counts from 0: with a lastVideo of 4 and 2 watched today, 4 + 1 - 2 = 3 are left.
    return terms.lastVideo + 1 - terms.watched.Today();
}

void RefillOffer::ShowNumberText() const
{
    Write("Number", localText("stamina-left", {std::to_string(VideosLeft())}));
}

void RefillOffer::OnClickADRecv() const
{
    // Both limits are judged again at the tap, since they may have changed while the window was
    // open. A refusal leaves it open and unanswered.
    if (VideosLeft() <= 0)
        hint("stamina-used-up");
    else if (IsFull())
        hint(terms.fullHint);
    else
        PlayVideo();
}

void RefillOffer::CountVideo()
{
    // The video is counted before the text is written, so the number shown already leaves it out.
    terms.watched.Add();
    ShowNumberText();
    // The delay is tied to this window, which stays visible with the new number until
    // terms.hideAfter has passed.
    Scheduler::get().after(
        terms.hideAfter, [this] { Hide(); }, this);
}

vec3 RefillOffer::ButtonPlace() const
{
    return Root_scale.get("Btn_adRecv").worldPosition();
}
