/*
 * Shows the stored coins and lets new ones fly to them. PlayCoinFly sets the number back by the
 * new amount, counts it up again and starts the flight through FlyCoinsAnim. Several flights may
 * overlap; they share one count, and the last to land puts the counter back and turns off the
 * glow.
 */
#include "game/hud/bars/CoinCounter.h"

#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"
#include "game/ui/flights/GUI_Coins.h"
#include "game/ui/movements/AnimationControl.h"

CoinCounter::CoinCounter(GUI_GamePanel& panel)
    : HudPart(panel), counter(panel.resource->get("Root_Top/Top/Coin")), topBar(*counter.parent()),
      Img_CoinPos(counter.get("CoinBg")), mEffCoin(Img_CoinPos.get("eff_light"))
{
    // Clicks are no longer reported once the result is out.
    InputArea::AttachGUIOnClick(counter, [&panel] {
        if (!panel.isEnding())
            SDKManager::ServiceEvent("Button_1_Game_Coin");
    });
}

void CoinCounter::ReSetGame()
{
    mEffCoin.setActive(false);
    ShowCoins();
}

void CoinCounter::ShowCoins()
{
    counter.get<Text>("CoinCount").setText(shortCoins(PlayerDate::mCoinCount));
}

void CoinCounter::PlayCoinFly(const std::string& coinCount, vec3 startPos, Action then)
{
    // With nothing to fly the follow-up runs at once, so the caller needn't treat this case apart.
    if (coinCount == "0") {
        if (then)
            then();
        return;
    }
    Text& number = counter.get<Text>("CoinCount");
    // The new coins are stored already, so the start is found by subtracting them: 500 stored and
    // 120 new count from 380 up to 500. If the subtraction has no result, it starts from 0.
    const std::string before = CoinUnit::GetStringSub(PlayerDate::mCoinCount, coinCount).value_or("0");
    number.setText(shortCoins(before));
    // At the end ShowCoins writes the stored amount, so the number is right even if it has changed
    // during the count.
    AnimationControl::Instance()->P_TextContentUpAnimStr(number, true, before, coinCount,
                                                         [this] { ShowCoins(); });
    FlyCoinsAnim(coinCount, startPos, std::move(then));
}

void CoinCounter::FlyCoinsAnim(const std::string& coinCount, vec3 startPos, Action then)
{
    GUI_Coins& coins = GUI_Coins::Open();
    // The result covers the whole screen, but not the panel of the coins. There the counter has to follow
    // their picture, which is found by the same name.
    if (panel.isEnding())
        counter.setParent(coins.resource.get());
    flights += 1;
    // Measured after the counter may have changed its parent, so that the coins head for where it
    // is now.
    const FlyCourse course = FlyCourse::Wide(startPos, Img_CoinPos.worldPosition());
    const auto landed = [this, then = std::move(then)] {
        // Before the follow-up, which then finds the counter already back if this was the last
        // flight.
        Land();
        if (then)
            then();
    };
    coins.StartFlyCoins(coinCount, course, landed, [this] { Bump(); });
}

void CoinCounter::Bump()
{
    mEffCoin.setActive(true);
    // Coins can arrive faster than a bump ends. Stopping the old one and going back to full size
    // keeps the bumps from adding up.
    bump.cancel();
    Img_CoinPos.setScale(1);
    bump = tween::scale(Img_CoinPos, 1.05f, 0.04f).then([this] { Img_CoinPos.setScale(1); });
}

void CoinCounter::Land()
{
    // With two flights under way the first landing leaves 1 and changes nothing; the second leaves
    // 0 and tidies up.
    if (--flights > 0)
        return;
    mEffCoin.setActive(false);
    // Its place counts from the top bar, which may be sliding just now.
    const vec3 place = counter.position();
    counter.setParent(&topBar);
    counter.setPosition(place);
}
