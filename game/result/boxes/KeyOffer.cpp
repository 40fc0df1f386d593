/*
 * Shows and hides two buttons by scaling them, and plays the video that brings more keys. Reset
 * starts a victory with both at scale 0. Each Offer brings up the claim, with or without the
 * video; a watched video calls addKeys and shrinks both buttons until the next Offer. Clicks on
 * the claim aren't handled here.
 */
#include "game/result/boxes/KeyOffer.h"

#include "game/ui/InputArea.h"

static constexpr int mMaxClickVideoKeyCount = 2;
static constexpr float growsIn = 0.15f;
static constexpr float shrinksIn = 0.11f;
// Beside the video the claim comes a moment later.
static constexpr float claimFollowsAfter = 1;
static constexpr float claimFollowsIn = 0.12f;

// The claim's x is read here as the layout has it, because Offer moves the button later.
KeyOffer::KeyOffer(UIBase& panel, std::function<void()> addKeys)
    : Btn_Succeed_Normal(panel.resource->get("Succeed/Btn_Normal")),
      Btn_Succeed_Key(panel.resource->get("Succeed/Btn_Key")), besideKeys(Btn_Succeed_Normal.position().x),
      video({.main = "stage",
             .sub = "stage_end",
             .type = "box",
             .name = "开宝箱",
             .idKey = "stage_end_Synchronised_time"},
            [this, addKeys = std::move(addKeys)] {
                addKeys();
                Withdraw();
            })
{
    InputArea::AttachGUIOnClick(panel, "Succeed/Btn_Key", [this] { video.Play(); });
}

void KeyOffer::Reset()
{
    mCurClickVideoKeyCount = 0;
    video.Withdraw();
    // Comes before the scales are set, or a running tween would grow the buttons again.
    StopTweens();
    Btn_Succeed_Normal.setScale(0);
    Btn_Succeed_Key.setScale(0);
}

void KeyOffer::Offer()
{
    // Counts the calls since Reset: the first two offer keys, the third finds 2 < 2 false and puts
    // the claim alone at x 0.
    const bool offersKeys = mCurClickVideoKeyCount++ < mMaxClickVideoKeyCount;
    StopTweens();
    vec3 place = Btn_Succeed_Normal.position();
    place.x = offersKeys ? besideKeys : 0;
    Btn_Succeed_Normal.setPosition(place);
    Btn_Succeed_Normal.setScale(0);
    Btn_Succeed_Key.setScale(0);
    if (!offersKeys) {
        claimTween = tween::scale(Btn_Succeed_Normal, 1, growsIn);
        return;
    }
    video.Offer();
    keyTween = tween::scale(Btn_Succeed_Key, 1, growsIn).then([this] { video.Expose(); });
    claimTween = tween::scale(Btn_Succeed_Normal, 1, claimFollowsIn).delay(claimFollowsAfter);
}

void KeyOffer::Withdraw()
{
    video.Withdraw();
    StopTweens();
    claimTween = tween::scale(Btn_Succeed_Normal, 0, shrinksIn);
    keyTween = tween::scale(Btn_Succeed_Key, 0, shrinksIn);
}

void KeyOffer::StopTweens()
{
    claimTween.cancel();
    keyTween.cancel();
}
