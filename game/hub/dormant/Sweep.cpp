/*
 * Pays coins for the endless levels just below the player's next one. The hub's button plays a
 * video, whose handler adds up the award and opens the window. There the player collects it once,
 * or twice over by way of a second video. Collecting uses up one of the stored sweeps, and the
 * hub's button disappears with the last.
 */
#include "game/hub/dormant/Sweep.h"

#include "engine/anim/Animator.h"
#include "engine/anim/Tween.h"
#include "engine/gui/text/Text.h"
#include "game/app/dormant/UiAnimtorEnter.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/modes/endless/MoneyPot.h"

static StoredInt sweepsLeft("SaoDangKey",
                            {.most = PlayerDate::saoDangNum, .initial = PlayerDate::saoDangNum});
static StoredInt sweptLevels("dangqianguanqia", {.least = 10});

// The plain button comes late, so that the video is seen first.
static constexpr float collectAfter = 1.1f;

Sweep::Sweep(GUI_CompoundPanel& hub) : hub(hub), window(hub, "Root_saoDan")
{
    hub.OnButton("SaoDangBtn", [] { SDKManager::PlayAds(SdkType::video_SaoDan); });
    window.OnButton("BG/GetBtn", [this] { Collect(1); });
    window.OnButton("BG/VideoBtn", [] { SDKManager::PlayAds(SdkType::video_saoDangShuangbei); });

    const auto collectTwice = [this] {
        // The second video may report back after the window has closed or the plain button was
        // taken; without this check the same award would be paid again.
        if (!window.IsAsking())
            return;
        SDKManager::ServiceEvent("Pattern_SaoDang2");
        Collect(2);
    };
    SDKManager::SetAdHandlers(SdkType::video_SaoDan, {[this] { SaoDangCallBreak(); }, {}, {}}, this);
    SDKManager::SetAdHandlers(SdkType::video_saoDangShuangbei, {collectTwice, {}, {}}, this);
}

void Sweep::SaoDangCallBreak()
{
    SDKManager::ServiceEvent("Pattern_SaoDang");
    coins = 0;
    const int next = PlayerDate::mEndLessPlayLevel;
    // With 10 swept levels and 25 as the next, levels 15 to 24 count. With 4 as the next, the
    // lower bound of 1 leaves levels 1 to 3.
    for (int level = std::max(next - sweptLevels, 1); level < next; ++level)
        coins += MoneyPot::FullAward(level);

    Object& sheet = window.Root().get("BG");
    sheet.get<Text>("LevelText/Text").setText(std::to_string(sweptLevels));
    sheet.get<Text>("GoldText/Text").setText(shortCoins(coins));
    ShowSweepsLeft();
    window.Show();

    Object& collect = sheet.get("GetBtn");
    collect.setScale(0);
    tween::scale(collect, 1, 0.2f).delay(collectAfter).ease(Ease::OutBack);
}

void Sweep::Collect(int times)
{
    // Comes first, so that further taps do nothing while the exit clip plays.
    window.TakeAnswer();
    sweepsLeft = sweepsLeft - 1;
    hub.Counters().CDKEYCallBackQuelt(std::to_string(coins * times));

    ShowSweepsLeft();
    if (sweepsLeft == 0)
        hub.resource->get("SaoDangBtn").setActive(false);
    // Set before the clip starts. The window's buttons no longer act by now, so hiding it is left
    // to this callback.
    UiAnimtorEnter::uiExitAnimator = [this] { window.Hide(); };
    window.Root().get<Animator>("BG").play("Collected");
}

void Sweep::ShowSweepsLeft() const
{
    window.Root().get<Text>("BG/CountText/Text").setText(std::to_string(sweepsLeft));
}
