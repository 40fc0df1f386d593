/*
 * Shows the coins of the opened boxes plain and doubled, and passes the player's answer on to the
 * callbacks given at construction. Show puts up the offer; then either the watched video leads to
 * Take or the close button leads to Decline. Both withdraw the offer first, so only one answer
 * gets through, and both hide the window afterwards.
 */
#include "game/result/boxes/DoubleAward.h"

#include "engine/gui/text/Text.h"
#include "game/data/coins/CoinUnit.h"
#include "game/result/boxes/EndBoxes.h"
#include "game/ui/InputArea.h"

DoubleAward::DoubleAward(UIBase& panel, const Answers& answers)
    : window(panel.resource->get("DoubleAward")), video({.main = "stage",
                                                         .sub = "stage_end_double",
                                                         .type = "double",
                                                         .name = "2",
                                                         .idKey = "stage_end_double_Synchronised_time",
                                                         .num = [] { return std::string("2"); }},
                                                        [this, Take = answers.Take] {
                                                            Take();
                                                            Hide();
                                                        })
{
    InputArea::AttachGUIOnClick(panel, "DoubleAward/Btn_Video", [this] { video.Play(); });
    InputArea::AttachGUIOnClick(panel, "DoubleAward/Btn_Close", [this, Decline = answers.Decline] {
        // False once the video has been rewarded; declining as well would then answer twice. After
        // a successful withdrawal, a video that finishes late pays nothing.
        if (!video.Withdraw())
            return;
        UIBase::PlayBtnSound();
        Decline();
        Hide();
    });
}

void DoubleAward::Show(const EndBoxes& boxes)
{
    window.setActive(true);
    // Boxes may hold no coins at all, and then the two sums are left out.
    window.get("Coins").setActive(boxes.GetAllCoins() > 0);
    window.get<Text>("Coins/Plain").setText(shortCoins(boxes.GetAllCoins()));
    window.get<Text>("Coins/Doubled").setText(shortCoins(boxes.GetAllCoins(EndBoxes::Worth::Doubled)));
    video.Offer();
    video.Expose();
}

void DoubleAward::Hide()
{
    window.setActive(false);
}
