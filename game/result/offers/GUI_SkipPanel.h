#pragma once

#include <functional>

#include "game/result/offers/LossOffer.h"

// On to the next level without winning this one, against weaker monsters.
class GUI_SkipPanel : public LossOffer
{
public:
    GUI_SkipPanel();

    // skipped runs once the profile is a level further.
    static void Offer(std::function<void()> skipped);

private:
    void VideoSucceed() override;
    void Declined() override;

    std::function<void()> skipped;
};
