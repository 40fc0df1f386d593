#pragma once

#include "game/hub/offers/OfferWindow.h"

// Offers stamina for a video, a few times a day.
class UI_NoEnoughVits : public OfferWindow
{
public:
    explicit UI_NoEnoughVits(GUI_CompoundPanel& hub);

    // A battle could not be paid.
    void ShowShortage();

private:
    void OnClickShowVitContents();
    // Keys of the title, and of the hint when no video is left for today.
    void Offer(const char* title, const char* usedUp);
    void ShowNumberText();
    void OnClickADRecv();
    void VitVideoSucceed();
};
