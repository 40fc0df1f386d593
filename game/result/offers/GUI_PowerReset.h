#pragma once

#include "game/result/offers/LossOffer.h"

// Weaker monsters for the next battle, offered on the hub after eight losses on one level.
class GUI_PowerReset : public LossOffer
{
public:
    GUI_PowerReset();

    // Whatever the answer, the losses are counted anew. Who has weak monsters already isn't asked.
    static void OfferIfDue();

    void OnEnter(const Paras& paras) override;
    void OnExit(const Paras& paras) override;

private:
    void VideoSucceed() override;
};
