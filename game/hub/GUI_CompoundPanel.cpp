/*
 * Builds the hub from its parts, wires them to each other and to the rest of the game, and redraws
 * them on entering. Connect installs the global callbacks, Init creates the parts and tells Built,
 * and both ways of entering lead through Enter, which tells Entered. Return brings the player home
 * from a battle and leaves its outcome for Enter to use. The callbacks look the panel up when they
 * are called, as they can be called before there is a hub.
 */
#include "game/hub/GUI_CompoundPanel.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Group.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/GiftCodes.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/boxes/BoxTimer.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/HubBoard.h"
#include "game/hub/HubCamp.h"
#include "game/hub/HubCounters.h"
#include "game/hub/HubMarchers.h"
#include "game/hub/HubTabs.h"
#include "game/hub/PromotionBadge.h"
#include "game/hub/dormant/Sweep.h"
#include "game/hub/endless/EndlessEntry.h"
#include "game/hub/endless/EndlessHint.h"
#include "game/hub/gifts/DailyGift.h"
#include "game/hub/levels/ChapterStrip.h"
#include "game/hub/levels/HubChests.h"
#include "game/hub/levels/LevelRun.h"
#include "game/hub/menu/HubMenu.h"
#include "game/hub/offers/HubOffers.h"
#include "game/hub/start/BattleStart.h"
#include "game/hub/start/ChallengePage.h"
#include "game/hub/start/SuperStart.h"
#include "game/hub/start/UI_GameMode.h"
#include "game/hub/start/UI_NoEnoughVits.h"
#include "game/merge/UIManager.h"
#include "game/merge/shop/UI_CompositeShop.h"
#include "game/ui/InputArea.h"
#include "game/ui/carousel/ModeSwitch.h"
#include "game/ui/dialogs/EndlessReminder.h"
#include "game/ui/display/FpsManager.h"
#include "game/ui/display/GreySetManager.h"

static const char* const ownName = "GUI_CompoundPanel";

// The parts are built from top to bottom, and later ones are handed earlier ones: start takes
// vits, superStart takes start, offers takes start and page, endless takes what offers returns.
// Moving a line up can hand over a part that isn't built yet. They are destroyed in reverse, so a
// part goes before those it was given.
struct GUI_CompoundPanel::Parts
{
    GUI_CompoundPanel& hub;

    HubCounters counters{hub};
    HubTabs tabs{hub};
    // Looked up while the parts are being built, so the hub's resource must be loaded before Init
    // creates them.
    PromotionBadge promotion{hub.resource->get("Root_Bottom/Buttom/Btn_guide/Head")};
    HubMenu menu{hub};
    HubMarchers marchers{};
    HubCamp camp{};

    ChallengePage page{hub};
    UI_NoEnoughVits vits{hub};
    BattleStart start{hub, vits};
    SuperStart superStart{hub, start};
    UI_GameMode modes{hub, page};

    ChapterStrip strip{hub};
    LevelRun run{hub.resource->get("Root_Level")};
    HubChests chests{hub};
    Sweep sweep{hub};

    DailyGift dailyGift{hub};
    HubOffers offers{hub, start, page};
    HubBoard board{hub, tabs};

    EndlessEntry endless{hub, page, start, offers.HeadStart()};
    EndlessHint endlessHint{hub, tabs};
};

// Both are defined here, below Parts, because the owning pointer needs the complete type to
// destroy it.
GUI_CompoundPanel::GUI_CompoundPanel() = default;
GUI_CompoundPanel::~GUI_CompoundPanel() = default;

GUI_CompoundPanel* GUI_CompoundPanel::Get()
{
    return ABUIManagerDepend::Instance().GetUI<GUI_CompoundPanel>(ownName);
}

void GUI_CompoundPanel::Connect()
{
    // Drops listeners left from an earlier connection, which would otherwise be told too. Whoever
    // listens has to register after Connect.
    Built = {};
    Entered = {};

    HubDoor& door = HubDoor::Instance();
    door.Return = Return;
    door.StartInterimAnim = BattleStart::StartInterimAnim;
    // It opens nothing by itself. It only sets a flag, which Return reads and clears to choose the
    // tab.
    door.IsOpenHeChen = [] {
        if (GUI_CompoundPanel* panel = Get())
            panel->Is_openHeChen = SuperStart::WasGranted();
    };
    door.ArmyPromoted = [](int kind, int levels) {
        if (GUI_CompoundPanel* panel = Get())
            panel->parts->promotion.Note(kind, levels);
    };
    door.Open = [] {
        ABUIManagerDepend::Instance().OpenUI<GUI_CompoundPanel>(ownName, true, [] { Get()->HideAnim(); });
    };

    // The data changes also before there is a hub.
    const auto withParts = [](void (*act)(Parts&)) {
        // The wrapper takes a plain function pointer, so only lambdas without captures fit.
        // Callbacks with arguments are therefore written out in full.
        return [act] {
            if (GUI_CompoundPanel* panel = Get())
                act(*panel->parts);
        };
    };
    VitManager::Changed = withParts([](Parts& parts) { parts.counters.ShowVitIcon(); });
    BoxTimer::Ripened = [](int chest) {
        if (GUI_CompoundPanel* panel = Get())
            panel->parts->chests.ChangeBoxPropUpdateOpenState(chest);
    };
    EndlessReminder::TicketSpent = withParts([](Parts& parts) { parts.endless.WaitForTicket(); });
    ModeSwitch::Switched = withParts([](Parts& parts) {
        parts.modes.PlayQieHuanEff(ModeChoice::CurModeType == ModeType::endlessType);
        SceneModeManager::Instance().ChangeHallScene(SceneModeManager::GetSceneId(PlayerDate::mPlayLevel));
    });
    PlayerDate::CoinsChanged = [] {
        // A closed hub can skip this, since Enter refreshes the counters anyway.
        if (ABUIManagerDepend::Instance().CheckIsActive(ownName))
            Get()->Counters().ShowCoins();
    };
    GiftCodes::GiftArrived = [](const std::string& coins) { Get()->Counters().CDKEYCallBackQuelt(coins); };
}

void GUI_CompoundPanel::Init()
{
    // Only the hub is passed in; the other members build themselves from their initialisers. Until
    // the last is done the pointer is still empty, so a part that calls Counters() or Start() in
    // its constructor gets the exception from AllParts.
    parts = std::unique_ptr<Parts>(new Parts{*this});
    // These point into the parts and are valid only as long as the parts live.
    UIManager::Instance().UI_NoEnoughVits = &parts->vits;
    UIManager::Instance().UI_GameMode = &parts->modes;
    // The listeners are added before the first ButtonSwitch below, so that they miss nothing it
    // announces.
    parts->tabs.Switched.Add([this](HubTab tab) {
        ShowCompoundPanel();
        if (tab == HubTab::Challenge)
            parts->superStart.ExposeSoon();
        // A merge may have promoted somebody.
        if (IsOpen())
            parts->camp.Show();
    });
    parts->modes.Opened.Add([] { UIManager::Instance().ui_compositeShop->UpdetOtherRed(); });
    parts->modes.Closed.Add([this] { parts->superStart.PosSuperStart(); });
    // A salary that was taken gets time for its reward: the coins follow after afterReward and the
    // endless hint a second later. Otherwise the coins come soon and the hint without delay.
    parts->offers.Salary().Answered.Add([this](UI_Salary::Answer answer) {
        const bool isTaken = answer == UI_Salary::Answer::Taken;
        parts->strip.ShowCoinAmin(isTaken ? ChapterStrip::afterReward : ChapterStrip::soon);
        parts->endlessHint.ShowAfter(isTaken ? 1 : 0);
    });
    parts->tabs.ButtonSwitch(HubTab::Challenge);
    // Told last, when the accessors no longer throw and the first tab is chosen.
    Built.Tell(*this);
}

// --- opening

void GUI_CompoundPanel::Return(const HubReturn& way)
{
    // Battles can be played without a hub.
    GUI_CompoundPanel* const hub = Get();
    if (!hub || hub->resource->isActiveSelf())
        return;

    // Set before the panel opens, because ReSetInfo reads it on entering to decide whether the
    // level moves forward.
    hub->outcome = way.outcome;
    // Undoes HideScale, which would leave the opened hub at size zero.
    hub->ShowCompound();
    hub->Counters().Expect(way.coins);
    ABUIManagerDepend::Instance().OpenUI<GUI_CompoundPanel>(ownName, false, [hub, entered = way.entered] {
        hub->PanelAnimEnd();
        if (entered)
            entered();
    });
    if (way.outcome == BattleOutcome::Lost)
        HubDoor::Instance().IsOpenHeChen();
    // The flag is used up here, so it can't steer a later return. A tab named by the caller comes
    // first; without one the flag leads to Merge, and otherwise it is Challenge.
    const bool needsStrength = std::exchange(hub->Is_openHeChen, false);
    hub->parts->tabs.ButtonSwitch(way.tab.value_or(needsStrength ? HubTab::Merge : HubTab::Challenge));
}

void GUI_CompoundPanel::OnEnter(const Paras& paras)
{
    FpsManager::Instance()->StopFPSTest();
    UIBase::OnEnter(paras);
    Enter();
}

void GUI_CompoundPanel::virtualEnter(const Paras&)
{
    // This way in doesn't come from a battle. An old victory left here would move the level
    // forward once more.
    outcome.reset();
    Enter();
}

// Everything is drawn from the data, which has changed while the hub was closed.
void GUI_CompoundPanel::Enter()
{
    GameAudio::PlayMusic("bg_start");
    // Runs before the parts are redrawn, since it may move on to the next level.
    ReSetInfo();
    GreySetManager::Instance().SetIsGreyScreen(false);
    Board().HubEntered();
    parts->offers.Enter();
    // Panels of the battle that are still active are closed, so that none stays open with the hub.
    for (const char* panel : {"GUI_EndPanel", "GUI_GamePanel", "GUI_PausePanel", "GUI_RelivePanel"})
        if (ABUIManagerDepend::Instance().CheckIsActive(panel))
            ABUIManagerDepend::Instance().CloseUI(panel, true);
    parts->counters.Refresh();
    parts->marchers.Begin();
    parts->camp.Show();
    parts->modes.ShowStartGameMode();
    parts->endless.Enter();
    parts->strip.ShowNomalLevel();
    parts->chests.BoxPropUpdateShow();
    ShowCompoundPanel();
    // Told last, so listeners find the parts already redrawn.
    Entered.Tell(*this);
}

void GUI_CompoundPanel::ReSetInfo()
{
    Clock::get().setScale(1);
    parts->run.UpdateLevelInfo(outcome == BattleOutcome::Won ? LevelRun::Move::Forward
                                                             : LevelRun::Move::None);
    // A new player's first battle takes its place at once.
    const bool isUnseen = !outcome && TutorialProgress::Step() < TutorialStep::Victory;
    resource->get<Group>("").setAlpha(isUnseen ? 0 : 1);

    parts->menu.Refresh();
    parts->promotion.Show();
    // Only a return from a battle counts; on the other way in the outcome is empty.
    if (outcome && VitManager::Instance().CurrentPlayerVit() < VitManager::reduce)
        Analyze::Instance().adsEvent_1("category", "main", "sub_category", "lack_energy");
}

void GUI_CompoundPanel::ShowCompoundPanel()
{
    parts->page.Show();
    parts->superStart.PosSuperStart();
}

void GUI_CompoundPanel::PanelAnimEnd()
{
    // A loss counts only until the player is home again.
    const bool isClassic = ModeChoice::CurModeType == ModeType::nomalType;
    if (isClassic && PlayerDate::mFailedLevel == PlayerDate::mPlayLevel)
        PlayerDate::mFailedLevel = -1;
    HideAnim();
    parts->run.Slide();
}

// The bars stand; from here on others may move them.
void GUI_CompoundPanel::HideAnim()
{
    Animator& animator = resource->get<Animator>("");
    // Jumps to the end of the animation and applies that pose with a step of zero. Only then is
    // the animator switched off; disabled first, it might never apply the pose.
    animator.play("Enter", 1);
    animator.advance(0);
    animator.setEnabled(false);
}

// --- while it is open, and closing

void GUI_CompoundPanel::OnExit(const Paras& paras)
{
    UIBase::OnExit(paras);
    // The counterpart to Enter, which starts the marchers, the camp and the strip again.
    parts->marchers.End();
    parts->camp.Hide();
    parts->strip.Stop();
}

void GUI_CompoundPanel::Run(float SecTime)
{
    parts->marchers.Run(SecTime);
    parts->chests.UpdateBoxPopupTime();
    parts->dailyGift.Run(SecTime);
    Board().Run(SecTime);
    parts->offers.Run();
    parts->strip.Run();
    parts->endless.Run();
}

void GUI_CompoundPanel::HideScale()
{
    // The hub shrinks to nothing but stays active. Passing the panel along ties the delayed call
    // to it.
    CoroutineHelper::DelayRunByTime(
        0.01f, [this] { resource->setScale(0); }, this);
}

void GUI_CompoundPanel::ShowCompound()
{
    resource->setScale(1);
}

void GUI_CompoundPanel::ShowHideLOGO(bool isShow) const
{
    if (isShow)
        GameAudio::FadeIn("logo_chuxian");
    resource->get("Logo").setActive(isShow);
}

// --- for its parts

bool GUI_CompoundPanel::IsOpen() const
{
    return state == UIState::Enter || state == UIState::Run;
}

bool GUI_CompoundPanel::IsCanOnClick() const
{
    return !Start().IsUnderWay();
}

void GUI_CompoundPanel::OnButton(std::string_view path, std::function<void()> action)
{
    // Whether a click counts is asked at the click and not when the button is attached. Once a
    // battle start is under way the buttons do nothing and make no sound.
    InputArea::AttachGUIOnClick(*this, path, [this, action = std::move(action)] {
        if (!IsCanOnClick())
            return;
        PlayBtnSound();
        action();
    });
}

GUI_CompoundPanel::Parts& GUI_CompoundPanel::AllParts() const
{
    // Fails with a clear message instead of following an empty pointer; the accessors below all go
    // through here.
    if (!parts)
        throw std::logic_error("The hub is still being built. Whoever needs a part of it listens to Built.");
    return *parts;
}

HubCounters& GUI_CompoundPanel::Counters() const
{
    return AllParts().counters;
}

MergePages& GUI_CompoundPanel::Board() const
{
    return AllParts().board.Pages();
}

HubTabs& GUI_CompoundPanel::Tabs() const
{
    return AllParts().tabs;
}

HubMenu& GUI_CompoundPanel::Menu() const
{
    return AllParts().menu;
}

BattleStart& GUI_CompoundPanel::Start() const
{
    return AllParts().start;
}
