/*
 * Shows the two kinds of chests on the hub and the window in which one is hurried by a video or
 * opened. The window has two faces, one for waiting and one for ready, chosen by WaitOpen when it
 * is shown. mCurShowBoxPopupId ties the window's buttons and clock to one kind, and
 * mBoxPopupCoinCount carries the drawn amount from showing to paying. The chests themselves live
 * in PlayerDate, so the buttons are redrawn after each change.
 */
#include "game/hub/levels/HubChests.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/VideoOffer.h"
#include "game/army/DoubleAttack.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/levels/Chapter.h"
#include "game/data/troops/CardStats.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/ui/showSprite.h"

static const std::string slots = "Root_BoxProp/Bg/BoxProp";

static constexpr int coinsEachLevel = 400;
static constexpr float videoSeconds = 900;

static const VideoOffer offer{.main = "main",
                              .sub = "time_reward",
                              .type = "box",
                              .name = "宝箱奖励",
                              .idKey = "time_reward_Synchronised_time"};

// An ordinary chest of level 20 gives 8,000 coins, a deluxe one 24,000, each give or take a tenth.
static std::string drawCoins(int id)
{
    const std::vector<int>& levels = PlayerDate::mBoxProp[size_t(id)].Level;
    // A chest without a noted level counts as one chapter behind the player. Up to level 10 that
    // gives zero or less, and the spawn price steps in below.
    const int level = levels.empty() ? PlayerDate::mPlayLevel - Chapter::mChangeSceneByLevel : levels.front();
    const float luck = Random::game().range(0.9f, 1.1f);
    const auto coins = int64_t(luck * float(level) * coinsEachLevel * float(ChestKind::Of(id).worth));
    return coins > 0 ? std::to_string(coins) : CardStats::SpawnLevelPrice();
}

HubChests::HubChests(GUI_CompoundPanel& hub)
    : hub(hub), mBoxPropItems{{{hub.resource->get(slots + "0"), 0}, {hub.resource->get(slots + "1"), 1}}},
      popup(hub, "Root_BoxPopup")
{
    for (int id = 0; id < ChestKind::count; ++id) {
        hub.OnButton(slots + std::to_string(id), [this, id] { ShowBoxPopup(id); });
        // The handler carries its own kind, so the reward goes to the chest whose video it was,
        // whatever the window shows by then.
        SDKManager::SetAdHandlers(ChestKind::Of(id).video, offer.Handlers([this, id] { VideoSucceed(id); }),
                                  this);
    }
    popup.CloseWith("TimeBg/Btn_Close");
    popup.CloseWith("FreeBg/Btn_Close");
    popup.OnButton("TimeBg/Btn_Video", [this] { OnClickBoxPopupVideo(); });
    popup.OnButton("FreeBg/Btn_Open", [this] { OnClickOpenBtn(); });
}

void HubChests::BoxPropUpdateShow()
{
    for (BoxPropItem& item : mBoxPropItems)
        item.UpdateShow();
}

void HubChests::ChangeBoxPropUpdateOpenState(int id)
{
    // The open window still has the face of the old state, so it closes and has to be opened anew.
    HideBoxPopup(id);
    BoxPropUpdateShow();
}

void HubChests::UpdateBoxPopupTime()
{
    for (BoxPropItem& item : mBoxPropItems)
        item.UpdateTime();
    // The buttons need their time each tick; the rest matters to an open window alone.
    if (!popup.IsOpen())
        return;

    const HubBox& chest = PlayerDate::mBoxProp[size_t(mCurShowBoxPopupId)];
    Object& face = popup.Root().get("TimeBg");
    face.get<Text>("Time").setText(Global::FormatIntToStringDate(chest.SecondsLeft()));
    // One video takes off 900 seconds: at 900 left it finishes the wait, at 901 it merely shortens
    // it.
    face.get<Text>("Btn_Video/Text").setKey(chest.CurTime > videoSeconds ? "chest-sooner" : "chest-now");
}

// --- the window

void HubChests::ShowBoxPopup(int id)
{
    const HubBox& chest = PlayerDate::mBoxProp[size_t(id)];
    if (chest.Count <= 0)
        return;
    // Set before the face is filled, as ShowWaiting and ShowReady both read it.
    mCurShowBoxPopupId = id;
    popup.Show();
    popup.Root().get("TimeBg").setActive(!chest.WaitOpen);
    popup.Root().get("FreeBg").setActive(chest.WaitOpen);

    Object& face = popup.Root().get(chest.WaitOpen ? "FreeBg" : "TimeBg");
    face.get<Text>("Title/Text").setKey(ChestKind::Of(id).title);
    showSprite(face.get<Image>("BoxProp"), ChestKind::Of(id).sprite);
    if (chest.WaitOpen) {
        // Drawn once for each showing, since luck would give another amount at the next call. What
        // is shown is what the click pays.
        mBoxPopupCoinCount = drawCoins(id);
        ShowReady();
    } else {
        ShowWaiting();
    }
}

void HubChests::ShowWaiting()
{
    // Fills in the time at once, so that the window doesn't open with an old one until the next
    // tick.
    UpdateBoxPopupTime();
    offer.Expose();
}

void HubChests::ShowReady()
{
    const bool hasCoins = PlayerDate::mBoxProp[size_t(mCurShowBoxPopupId)].CoinState;
    Object& face = popup.Root().get("FreeBg");
    face.get("Award_Coin").setActive(hasCoins);
    face.get("Award_Attack").setActive(!hasCoins);
    face.get<Text>("Award_Coin/Count").setText("+" + shortCoins(mBoxPopupCoinCount));
}

void HubChests::HideBoxPopup(int id)
{
    // A change in one kind must not close the window of the other.
    if (id == mCurShowBoxPopupId)
        popup.Hide();
}

void HubChests::OnClickBoxPopupVideo()
{
    offer.Click();
    SDKManager::PlayAds(ChestKind::Of(mCurShowBoxPopupId).video);
}

void HubChests::VideoSucceed(int id)
{
    PlayerDate::ShortenBoxWait(id, videoSeconds);
    SDKManager::ServiceEvent(ChestKind::Of(id).videoEvent);
    HideBoxPopup(id);
}

void HubChests::OnClickOpenBtn()
{
    // Copied before the removal below, after which the data may describe the next chest of this
    // kind.
    const bool hasCoins = PlayerDate::mBoxProp[size_t(mCurShowBoxPopupId)].CoinState;
    popup.TakeAnswer();
    PlayerDate::RemoveOpenedBox(mCurShowBoxPopupId);
    if (hasCoins) {
        // The window stays until the coins' flight calls back; with the attack there is no flight,
        // and it closes at once.
        hub.Counters().PlayCoinFly(mBoxPopupCoinCount, vec3(0), [this] { popup.Hide(); });
    } else {
        DoubleAttack::Double_attackCallBreak();
        popup.Hide();
    }
    // The chest has been removed by now, so the count is right and a button without chests
    // disappears.
    BoxPropUpdateShow();
    Analyze::Instance().gainCoinEvent("coin", "main", "time_reward", "free", "0", mBoxPopupCoinCount);
}
