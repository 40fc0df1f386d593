#pragma once

#include "game/hub/offers/RefillOffer.h"

// A ticket for a video.
class UI_NoEnoughTicket : public RefillOffer
{
public:
    explicit UI_NoEnoughTicket(GUI_CompoundPanel& hub);

private:
    bool IsFull() const override;
    void TicketVideoSucceed();
};
