#pragma once

#include <string>

#include "game/app/host/VideoOffer.h"
#include "game/hub/offers/OfferWindow.h"
#include "game/merge/BoardHooks.h"

// Holds a purchase back: a video makes the card free and some levels better. The board rests meanwhile.
class UI_FreeUpLevel : public OfferWindow
{
public:
    explicit UI_FreeUpLevel(GUI_CompoundPanel& hub);

    void Offer(const FreeUpgrade& purchase);
    // Hiding it without an answer drops the purchase, which has cost nothing yet.
    void ShowHideADFree(bool isShow);

private:
    void ChangeUpLevelInfo() const;
    BoardCard FreeCard() const;
    BoardCard PaidCard() const;
    void OnClickUPlevelBtn() const;
    void OnClickBackBtn();
    void VideoSucceed();

    FreeUpgrade held;
    VideoOffer report;
};
