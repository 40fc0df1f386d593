#pragma once

#include <string>

#include "engine/anim/Tween.h"
#include "game/app/saving/StoredInt.h"
#include "game/hub/offers/coins/CoinOffer.h"

// The parcel: some coins for free, or several times as many for a video. The very first needs no video.
class UI_Express : public CoinOffer
{
public:
    explicit UI_Express(GUI_CompoundPanel& hub);

    void ShowHideExpressPanel(bool isShow);

private:
    void Move(bool isShow, Action done) override;
    void PopButtons();
    void ChangeExpressInfo();
    bool IsFirstParcel() const { return mIsShowTutorialExpress == 0; }

    void OnClickOpenExpress();
    void OnClickBackBtn();
    void VideoSucceed();
    // Whichever way it was opened. The answer closes the window.
    Action UseUp();

    std::string singleCoins;
    std::string timerCoins;
    StoredInt mIsShowTutorialExpress{"mIsShowTutorialExpress", {.most = 1}};
    // Not before the first showing of a run, which the analytics therefore leave out.
    bool mIsShowOverTutorialExpress = false;
    engine::TweenHandle backFade;
};
