#pragma once

#include "game/app/Listeners.h"
#include "game/hub/offers/OfferWindow.h"

// Offers an endless run whose army starts one level higher, for a video.
class UI_levelOne : public OfferWindow
{
public:
    explicit UI_levelOne(GUI_CompoundPanel& hub);

    void ShowHidelevelOne(bool isShow);

    // The window is leaving; the listener grants the level and starts the run.
    Listeners<> VideoWatched;
};
