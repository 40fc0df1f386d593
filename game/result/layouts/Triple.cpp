/*
 * Shows a result's plain and tripled coins on its two buttons, and books the difference once the
 * video is rewarded.
 */
#include "game/result/layouts/Triple.h"

#include <string>

#include "engine/gui/text/Text.h"
#include "engine/scene/Object.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"

void Triple::Show(const Object& buttons) const
{
    Object& claim = buttons.get("Btn_Normal");
    Object& video = buttons.get("Btn_Video");
    claim.get<Text>("CoinCount").setText(shortCoins(mEndAwardCoin()));
    video.get<Text>("CoinCount").setText(shortCoins(mEndVideoCoin()));
    // The plain button mirrors the video button: with that at x 150 it stands at -150, and without
    // coins at 0.
    video.setActive(coins > 0);
    // Alone, the plain button stands in the middle.
    claim.setPosition(video.position() * vec3(coins > 0 ? -1 : 0, 1, 1));
}

void Triple::PayRest() const
{
    PlayerDate::ChangeCoinCount(std::to_string(mEndVideoCoin() - mEndAwardCoin()), true);
}
