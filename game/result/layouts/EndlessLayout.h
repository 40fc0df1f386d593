#pragma once

#include <cstdint>

#include "game/result/ResultVideo.h"
#include "game/result/layouts/ResultLayout.h"
#include "game/result/layouts/Triple.h"

class GUI_EndPanel;
struct EndlessResult;

// The end of an endless battle, won or not: how far the run has come, and what each level has paid. A video
// makes three times as much of it.
class EndlessLayout : public ResultLayout
{
public:
    explicit EndlessLayout(GUI_EndPanel& panel);

    const char* Clip() const override { return "GUI_EndPanelAnim_EndLess"; }
    void Begin(const BattleResult& result) override;
    void Claim() override;

private:
    void UpdateEndLessAwardItemShow(const EndlessResult& run) const;
    void VideoSucceed();
    // Shows them coming in, and leaves.
    void TakeCoins(int64_t coins);

    GUI_EndPanel& panel;
    // Offered until the coins are taken, one way or the other.
    ResultVideo video;
    Triple pay;
};
