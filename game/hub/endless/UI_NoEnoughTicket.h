#pragma once

#include "game/hub/offers/OfferWindow.h"

// Offers a ticket for a video, a few times a day.
class UI_NoEnoughTicket : public OfferWindow
{
public:
    explicit UI_NoEnoughTicket(GUI_CompoundPanel& hub);

    // A run could not be paid.
    void ShowShortage();

private:
    // Keys of the title, and of the hint when no video is left for today.
    void Offer(const char* title, const char* usedUp);
    void ShowNumberText() const;
    void OnClickADRecv();
    void TicketVideoSucceed();
};
