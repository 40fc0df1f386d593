#pragma once

#include "game/app/Listeners.h"
#include "game/app/panels/UI_UIBase.h"
#include "game/hub/HubDialog.h"

class ChallengePage;
class GUI_CompoundPanel;
class ModeCarousel;

// The choice of the battle mode, a ring of cards.
class UI_GameMode : public UI_UIBase
{
public:
    UI_GameMode(GUI_CompoundPanel& hub, ChallengePage& page);

    // The hub opens, and the mode is the endless one again if it was: that choice outlasts a battle, but not
    // the end of the program.
    void ShowStartGameMode();
    void OnClickBtn_GameMode();
    // Chooses the quick mode while its card is in the middle. It has no battle, so no tap leads here.
    void OnClickQuick();
    // A curtain covers the change between day and night.
    void PlayQieHuanEff(bool isEndless);

    Listeners<> Opened;
    Listeners<> Closed;

private:
    void OnClickCard(const std::string& card);
    void UnlockEndless();
    void HideCurtains();
    void Close(float barsAfter);

    GUI_CompoundPanel& hub;
    ChallengePage& page;
    HubDialog dialog;
    ModeCarousel& carousel;
    bool IsFirstStartGame = true;
};
