#pragma once

#include <optional>

#include "game/result/boxes/DoubleAward.h"
#include "game/result/boxes/KeyBoxes.h"
#include "game/result/boxes/KeyOffer.h"
#include "game/result/boxes/Turntable.h"
#include "game/result/layouts/ResultLayout.h"

class GUI_EndPanel;

// A won battle: keys open boxes, videos bring more keys, and the claim asks once whether a video should make
// more of it all. Each key is paid when the player gets it, so that nobody who leaves early loses anything.
class WinLayout : public ResultLayout
{
public:
    explicit WinLayout(GUI_EndPanel& panel);

    const char* Clip() const override { return "GUI_EndPanelAnim_Succeed"; }
    void Begin(const BattleResult& result) override;
    void Run(float SecTime) override;
    void Claim() override;

private:
    enum class Stage
    {
        Opening,
        // For the double, or for what the wheel has drawn.
        Asking,
        // Nothing pays any more.
        Paid,
    };

    void AddKeys();
    void OnClickDoubleNormalBtn();
    void EndBoxDouble();
    void TakeWheel(const Turntable::Prize& prize);
    void DeclineWheel();
    void ConfirmWheel();
    // True for the first answer to the claim's question, and for no other.
    bool TakeAnswer();
    // The coins fly in on the hub.
    void LeaveAfter(float seconds, int64_t coins);
    int KeyVideos() const { return Is_endvideo ? 1 : 0; }

    GUI_EndPanel& panel;
    KeyBoxes boxes;
    KeyOffer keyOffer;
    DoubleAward doubleAward;
    Turntable wheel;

    std::optional<EndBoxes> contents;
    Stage stage = Stage::Paid;
    bool Is_endvideo = false;
    float mCurWaitTime = 0;
};
