/*
 * Adapts the general refill window to stamina, with its own test for full and its own reward.
 */
#pragma once

#include "game/hub/offers/RefillOffer.h"

// Stamina for a video.
class UI_NoEnoughVits : public RefillOffer
{
public:
    explicit UI_NoEnoughVits(GUI_CompoundPanel& hub);

private:
    bool IsFull() const override;
    void Shown() const override;
    void OnClickShowVitContents();
    void VitVideoSucceed();
};
