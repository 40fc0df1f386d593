/*
 * Plays a video for an offer; its reward closes the window first and then tells the listeners, who
 * do the rest.
 */
#include "game/hub/offers/attack/UI_levelOne.h"

#include "game/app/host/SdkType.h"

UI_levelOne::UI_levelOne(GUI_CompoundPanel& hub) : OfferWindow(hub, "Root_levelOne")
{
    OnButton("Btn_adRecv", [this] { PlayVideo(); });
    OnButton("Btn_back", [this] { ShowHidelevelOne(false); });
    SetVideo(SdkType::video_level, [this] {
        ShowHidelevelOne(false);
        VideoWatched.Tell();
    });
}

void UI_levelOne::ShowHidelevelOne(bool isShow)
{
    isShow ? Show() : Hide();
}
