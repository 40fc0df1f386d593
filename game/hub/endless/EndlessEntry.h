#pragma once

#include "game/hub/endless/SeasonSign.h"
#include "game/hub/endless/UI_NoEnoughTicket.h"

class BattleStart;
class ChallengePage;
class UI_levelOne;

// The way from the hub into an endless run: its season, its ticket, and a head start for a video.
class EndlessEntry : public engine::Tracked
{
public:
    EndlessEntry(GUI_CompoundPanel& hub, ChallengePage& page, BattleStart& start, UI_levelOne& headStart);

    // The hub opens.
    void Enter();
    // Each tick while it is open.
    void Run();

    // The ticket leaves the top bar, and the hub waits for it.
    void WaitForTicket();

private:
    void OnClickEndlessBtn();
    void OnClickLevelBtn();
    void Btn_levelVideoSucceed();
    // Begins a season that is due. False while it is closed.
    bool StartEndlessBtn();
    void EndLessStartGame();
    // Gives the tickets that time has brought.
    void Refill();
    void ShowTicket();

    GUI_CompoundPanel& hub;
    ChallengePage& page;
    BattleStart& start;
    UI_levelOne& headStart;
    SeasonSign sign;
    UI_NoEnoughTicket ticketOffer;
    // Shown, or flying to the counter.
    int knownTickets = 0;
};
