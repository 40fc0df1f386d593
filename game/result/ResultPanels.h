#pragma once

#include "game/hud/BattlePanels.h"

// Opens pause, relive and result for the battle screen.
class ResultPanels : public BattlePanels
{
public:
    static void Connect();

    void Pause() override;
    bool OfferRelive() override;
    void ShowResult(bool isSucceed, int seconds) override;
};
