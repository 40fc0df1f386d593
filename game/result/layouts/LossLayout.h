#pragma once

#include <functional>

#include "game/result/layouts/ResultLayout.h"

class GUI_EndPanel;

// A lost battle: a few coins for comfort, advice, and after every third loss the offer to skip the level.
class LossLayout : public ResultLayout
{
public:
    explicit LossLayout(GUI_EndPanel& panel);

    const char* Clip() const override { return "GUI_EndPanelAnim_Failed"; }
    void Begin(const BattleResult& result) override;
    void Claim() override;

private:
    void OnClickSkipBtn();
    // Shows the coins coming in, once, and then leaves in that way.
    void TakeCoins(const std::function<void()>& leave);

    GUI_EndPanel& panel;
    int mEndAwardCoin = 0;
    bool isGetAward = false;
};
