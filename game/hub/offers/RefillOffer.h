#pragma once

#include "game/app/saving/DailyCount.h"
#include "game/hub/offers/OfferWindow.h"

// Offers what a battle costs, stamina or a ticket, for a video and a few times a day.
class RefillOffer : public OfferWindow
{
public:
    // A battle could not be paid.
    void ShowShortage();

protected:
    struct Terms
    {
        DailyCount watched;
        // The last count at which another video may be watched.
        int lastVideo;
        // Keys of the title after a shortage, and of the hints: short without a video left, and no room for
        // more.
        const char* shortTitle;
        const char* shortHint;
        const char* fullHint;
        // Seconds from the reward until the window goes.
        float hideAfter;
    };

    RefillOffer(GUI_CompoundPanel& hub, std::string_view path, const Terms& terms);

    // The player has tapped the counter.
    void ShowOffer();
    // For the reward of the video.
    void CountVideo();
    engine::vec3 ButtonPlace() const;

private:
    virtual bool IsFull() const = 0;
    virtual void Shown() const {}

    void Offer(const char* title, const char* usedUp);
    int VideosLeft() const;
    void ShowNumberText() const;
    void OnClickADRecv() const;

    const Terms terms;
};
