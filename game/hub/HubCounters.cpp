/*
 * Keeps the name, stamina and coins of the top bar in step with the player's data, and delays the
 * numbers while icons fly to them. A gain is in the purse before it is shown: the text is set back
 * to the older amount, counts up, and settles on the real purse at the end. Refresh compares the
 * purse with the amount last shown to find what was won out of sight. While flyingCoins or
 * isVitFlying is set, the plain display methods leave their counters alone.
 */
#include "game/hub/HubCounters.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/stamina/VitRollUp.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/flights/GUI_Coins.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/movements/AnimationControl.h"

// When the stamina has been counted up.
static constexpr float vitCounted = 1.6f;

HubCounters::HubCounters(GUI_CompoundPanel& hub)
    : hub(hub), Txt_Name(hub.resource->get<Text>("Root_Top/Top/Root_Name/Txt_Name")),
      Panel_txt_coins(hub.resource->get<Text>("Root_Top/Top/Root_coins/Txt_coins")),
      Img_coins(hub.resource->get("Root_Top/Top/Root_coins/Img_coins")),
      TextVit(hub.resource->get<Text>("Root_Top/Top/Root_Vit/VitText")),
      VitContent(hub.resource->get("Root_Top/Top/Root_Vit/viticonn"))
{
}

void HubCounters::Refresh()
{
    ShowName();
    ShowVitIcon();
    // The counter follows every change of the purse, and with that forgets what the player has seen.
    const std::string seen = shownCoins;
    PlayerDate::CreditOutCompositeCoinCount();
    ShowWonCoins(seen);
}

void HubCounters::Expect(const std::string& coinCount)
{
    // Sets the remembered amount so that the next Refresh finds just this gain. With 500 in the
    // purse and 120 expected, 380 counts as seen and 120 flies in, along with whatever income
    // Refresh credits.
    shownCoins = CoinUnit::GetStringSub(PlayerDate::mCoinCount, coinCount).value_or("0");
}

void HubCounters::ShowName()
{
    // The key lets the placeholder follow the language. A real name is the player's own text, so
    // its tags are escaped first.
    if (PlayerDate::mName.empty())
        Txt_Name.setKey("hub-no-name");
    else
        Txt_Name.setText(escapeTags(PlayerDate::mName));
}

void HubCounters::ShowCoins()
{
    // A running count-up owns the text. Its end comes back here, so nothing that is skipped now
    // gets lost.
    if (flyingCoins > 0)
        return;
    shownCoins = PlayerDate::mCoinCount;
    Panel_txt_coins.setText(shortCoins(shownCoins));
}

void HubCounters::PopCoins() const
{
    Object& number = Panel_txt_coins.object();
    // Starts only from rest, so that gains in quick succession don't begin a new swell on a number
    // that is already swollen.
    if (number.scale() == vec3(1))
        AnimationControl::Instance()->P_LargenSmallAnim(number, true, {}, 0.2f, 1.1f);
}

void HubCounters::ShowWonCoins(const std::string& seen)
{
    const std::string won = CoinUnit::GetStringSub(PlayerDate::mCoinCount, seen).value_or("0");
    // An empty amount means that no coins have been shown yet, so the purse simply appears,
    // without a flight.
    if (seen.empty() || won == "0")
        return ShowCoins();
    // The count-up under way ends in ShowCoins, which reads the whole purse, so this gain still
    // shows, only without a flight of its own.
    if (flyingCoins > 0)
        return;
    CountUpCoins(won);
    PlayCoinEndFly(won, vec3(0), {}, Hint::None);
}

void HubCounters::CountUpCoins(const std::string& coinCount)
{
    // A count rather than a flag, since gains can overlap: the text settles when the last of them
    // has finished.
    ++flyingCoins;
    // The purse must hold the gain already, as the start is reckoned backwards: a purse of 500 and
    // a gain of 120 count up from 380.
    const std::string before = CoinUnit::GetStringSub(PlayerDate::mCoinCount, coinCount).value_or("0");
    Panel_txt_coins.setText(shortCoins(before));
    AnimationControl::Instance()->P_TextContentUpAnimStr(Panel_txt_coins, true, before, coinCount, [this] {
        --flyingCoins;
        ShowCoins();
    });
}

void HubCounters::ShowVitIcon()
{
    if (isVitFlying)
        return;
    const int vit = VitManager::Instance().CurrentPlayerVit();
    ShowVit(vit);

    // Picks one of three icons by what is left. If the maximum were 100, 51 and more would take
    // the first, 11 to 50 the second, and 10 or less the third.
    const size_t index = vit > VitManager::MaxVit / 2 ? 0 : vit > VitManager::MaxVit / 10 ? 1 : 2;
    for (size_t i = 0; i < VitContent.childCount(); ++i)
        VitContent.child(i).setActive(i == index);
}

void HubCounters::ShowVit(int vit)
{
    TextVit.setText(std::to_string(vit) + "/" + std::to_string(VitManager::MaxVit));
}

void HubCounters::FlyCoinsAnim(const std::string& coinCount, vec3 startPos, Action callBack)
{
    const FlyCourse course{.startPos = startPos,
                           .endPos = Img_coins.worldPosition(),
                           .minDis = 0.15f,
                           .maxDis = 0.35f,
                           .disRatio = 10,
                           .minTime1 = 0.25f};
    const auto arrived = [this, callBack = std::move(callBack)] {
        // Lowered before the callback runs, so that a callback asking AreCoinsArriving no longer
        // finds this burst.
        --flights;
        if (callBack)
            callBack();
    };
    ++flights;
    GUI_Coins::Open().StartFlyCoins(coinCount, course, arrived, [this] {
        AnimationControl::Instance()->P_LargenSmallAnim(Img_coins, true, {}, 0.04f, 1.05f);
    });
}

void HubCounters::PlayCoinFly(const std::string& coinCount, vec3 startPos, Action callBack, Hint hint)
{
    // Must come before CountUpCoins, which subtracts the gain from the new purse to find its
    // start.
    PlayerDate::ChangeCoinCount(coinCount, true);
    CountUpCoins(coinCount);
    PlayCoinEndFly(coinCount, startPos, std::move(callBack), hint);
}

void HubCounters::PlayCoinEndFly(const std::string& coinCount, vec3 startPos, Action callBack, Hint hint)
{
    FlyCoinsAnim(coinCount, startPos, std::move(callBack));
    if (hint == Hint::Amount)
        GUI_HintPanel::Open().ShowHint("+" + shortCoins(coinCount), HintAnimType::eBoxCoinTips);
}

void HubCounters::CDKEYCallBackQuelt(const std::string& coinCount)
{
    PlayCoinFly(coinCount, vec3(0), {}, Hint::Amount);
}

void HubCounters::FlyVit(vec3 startPos, int value)
{
    GameAudio::PlayAudio("soure_daliangjinbi");
    GUI_Coins::Open().StartFlyVit({.startPos = startPos, .endPos = VitContent.worldPosition()}, {});
    const int before = VitManager::Instance().CurrentPlayerVit();
    // Holds ShowVitIcon back until the roll-up is over. The icons land after 0.85 seconds and
    // start the roll; at 1.6 seconds the flag falls and the true amount and icon are shown.
    isVitFlying = true;
    Scheduler::get().after(
        iconsArrival, [this, before, value] { RollUpVit(TextVit, before, value); }, this);
    Scheduler::get().after(
        vitCounted,
        [this] {
            isVitFlying = false;
            ShowVitIcon();
        },
        this);
}

void HubCounters::FlyTickets(vec3 startPos) const
{
    const Object& icon = hub.resource->get("Root_Top/Top/Root_endless/img_endless");
    if (!icon.isActive())
        return;
    GameAudio::PlayAudio("soure_daliangjinbi");
    GUI_Coins::Open().StartFlyTicket({.startPos = startPos, .endPos = icon.worldPosition()}, {});
}
