#pragma once

#include <string>

#include "game/hub/offers/coins/CoinOffer.h"

// Opens when the player can't pay: it leads to the shop, or gives coins for a video.
class UI_NoEnoughCoins : public CoinOffer
{
public:
    explicit UI_NoEnoughCoins(GUI_CompoundPanel& hub);

    void ShowHideNoCoinPanel(bool isShow);

private:
    void ShowCoins();
    bool IsOverShop() const;
    void OnClickInShop();
    void OnClickBack();
    void VideoSucceed();

    // What is shown is paid, though the video itself may be one too many for that factor.
    std::string coinstrAna;
};
