#pragma once

#include <functional>

#include "game/app/host/VideoOffer.h"

// A video that the result offers. Keys, double and wheel share one placement, so whoever asks for it last is
// the one whom it answers. It is played and rewarded only while its offer stands, and once.
class ResultVideo
{
public:
    ResultVideo(VideoOffer offer, std::function<void()> reward);

    void Offer() { isOffered = true; }
    // False when there was no offer any more.
    bool Withdraw();
    bool IsOffered() const { return isOffered; }
    void Play();

    VideoOffer labels;

private:
    const std::function<void()> reward;
    bool isOffered = false;
};
