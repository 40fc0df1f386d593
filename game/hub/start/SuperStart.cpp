/*
 * Runs the button for a boosted start, which costs a video or, once after a loss, nothing.
 * PosSuperStart lays out the button for either case and points a hand at the free one. A tap goes
 * through BattleStart::CanStart first; the free start and the finished video then meet in
 * SuperGameVideoSucceed, which records the grant and hands over to BattleStart::StartBoosted. The
 * stored grant is what ends the free offer.
 */
#include "game/hub/start/SuperStart.h"

#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/start/BattleStart.h"
#include "game/ui/dialogs/HubWindows.h"

static const char* const grantedKey = "OneLose";
static const std::string button = "Root_Bottom/Buttom/Btn_SuperStartGame/SuperStartGame";

// The label stands beside the video's icon, or where the free badge leaves it room.
static constexpr vec3 labelWithIcon(39.6f, 3, 0);
static constexpr vec3 labelAlone(-10, 3, 0);

// The offer counts as seen once the tab has settled.
static constexpr float seenAfter = 0.2f;
// By then the tutorial has put up its own hand on a hub that has just opened.
static constexpr float lessonShownAfter = 0.7f;

static const VideoOffer offer{.main = "main",
                              .sub = "speed_up",
                              .type = "stage_booster",
                              .name = "加速",
                              .idKey = "speed_up_Synchronised_time"};

SuperStart::SuperStart(GUI_CompoundPanel& hub, BattleStart& start) : hub(hub), start(start)
{
    hub.OnButton(button, [this] { OnClickSuperStartBtn(); });
    SDKManager::SetAdHandlers(SdkType::Compound_SuperStart,
                              offer.Handlers([this] { SuperGameVideoSucceed(); }), this);
}

bool SuperStart::WasGranted()
{
    return Settings::get().has(grantedKey);
}

bool SuperStart::IsFree()
{
    // A stored grant rules out a free start, even after another loss. A start paid for with a
    // video stores it as well.
    return !WasGranted() && PlayerDate::mCurFailedGameState;
}

void SuperStart::PosSuperStart()
{
    const bool isFree = IsFree();
    Object& face = hub.resource->get(button);
    face.get("Text").setPosition(isFree ? labelAlone : labelWithIcon);
    face.get("Image").setActive(!isFree);
    face.get("Free").setActive(isFree);

    // The parent is the piece that ChallengePage::Show switches on and off, so that has to have
    // run before this for the hand to match the page.
    const bool isSeen = face.parent()->isActiveSelf();
    ShowPointer(isSeen && isFree);

    // A second call to HubTaken may still be waiting from an earlier layout, when the button was
    // free and visible. It must not come after the player has moved to another tab.
    CoroutineHelper::Stop(*this);
    if (isSeen && isFree)
        CloseTutorial();
}

void SuperStart::ExposeSoon() const
{
    Object& face = hub.resource->get(button);
    // All of this is asked when the time is up and not before, because the tab or the offer may
    // have changed meanwhile. A free start has no video and isn't reported as an offer.
    const auto expose = [&face] {
        if (face.isActive() && !IsFree() && PlayerDate::mPlayLevel >= TutorialProgress::firstAfterLesson)
            offer.Expose();
    };
    CoroutineHelper::DelayRunByTime(seenAfter, expose, &face);
}

// One hand on the screen is enough.
void SuperStart::CloseTutorial() const
{
    HubWindows::HubTaken();
    CoroutineHelper::DelayRunByTime(lessonShownAfter, HubWindows::HubTaken, this);
}

void SuperStart::ShowPointer(bool isShown) const
{
    hub.resource->get("Root_Bottom/Buttom/SuperStartGame_Hint").setActive(isShown);
    hub.resource->get("Root_Bottom/Buttom/Btn_SuperStartGame/SuperStartGameGameBtnTips").setActive(isShown);
}

void SuperStart::OnClickSuperStartBtn()
{
    if (!start.CanStart())
        return;
    ShowPointer(false);
    PlayerDate::EventValue_StartGame();
    PlayerDate::EventValueFirstDayPlayTenGame();
    if (IsFree())
        return SuperGameVideoSucceed();

    offer.Click();
    SDKManager::PlayAds(SdkType::Compound_SuperStart);
}

void SuperStart::SuperGameVideoSucceed()
{
    // The hub may have closed while the video ran. Then no battle is started and no grant is
    // stored.
    if (!hub.IsOpen())
        return;
    Settings::get().set(grantedKey, 1);
    PlayerDate::CountAd();
    PlayerDate::ChangeUIShowSuperStartCount();
    start.StartBoosted();
}
