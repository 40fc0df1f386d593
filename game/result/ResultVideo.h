#pragma once

#include <functional>
#include <optional>
#include <utility>

#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"

// A video that the result offers. Keys, double and wheel share one placement, so whoever asks for it last is
// the one whom it answers. It is played and rewarded only while its offer stands, and once.
class ResultVideo : public engine::Tracked
{
public:
    ResultVideo(VideoOffer offer, std::function<void()> reward);
    // One whose steps the analytics don't follow.
    ResultVideo(SdkType placement, std::function<void()> reward);

    // From now on it is also what the lottery's placement pays, which no button asks for.
    void Offer();
    // False when there was no offer any more.
    bool Withdraw();
    bool IsOffered() const { return isOffered; }
    void Play();

    // For the analytics: the player sees the offer; what it is called from now on.
    void Expose() const { labels.value().Expose(); }
    void Rename(std::string name) { labels.value().name = std::move(name); }

private:
    void Answer(SdkType asked);

    const SdkType placement = SdkType::End_VideoCoin;
    std::optional<VideoOffer> labels;
    const std::function<void()> reward;
    bool isOffered = false;
};
