#pragma once

#include "game/modes/reward/RewardPrize.h"
#include "game/result/ResultVideo.h"
#include "game/result/layouts/ResultLayout.h"

class GUI_EndPanel;

// The end of a round on the crossbow range: the box that its best combo has won, or none. A video opens the
// box for three times its coins.
class AwardLayout : public ResultLayout
{
public:
    explicit AwardLayout(GUI_EndPanel& panel);

    const char* Clip() const override { return "GUI_EndPanelAnim_Award"; }
    void Begin(const BattleResult& result) override;
    void Claim() override;

private:
    void InitGameAwardPanel(int combo);
    void OnClickVideoBtn();
    void OnClickGameAwardVideo();
    // "normal" or "open"
    void ShowBox(const char* look);
    void TakeCoins(int64_t coins, const char* from);

    GUI_EndPanel& panel;
    engine::Object& root;
    // Offered until the prize is taken, one way or the other.
    ResultVideo video;
    RewardPrize prize;
};
