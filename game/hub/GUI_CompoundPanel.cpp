#include "game/hub/GUI_CompoundPanel.h"

#include "engine/anim/Animator.h"
#include "game/app/Hooks.h"
#include "game/app/core/GameAudio.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/FpsManager.h"
#include "game/app/panels/GreySetManager.h"
#include "game/app/panels/UIManager.h"
#include "game/data/PlayerDate.h"
#include "game/hub/HubCounters.h"
#include "game/hub/HubMarchers.h"
#include "game/hub/HubTabs.h"
#include "game/hub/menu/HubMenu.h"
#include "game/hub/menu/NameDialog.h"
#include "game/hub/menu/SettingsDialog.h"
#include "game/hub/offers/HubOffers.h"
#include "game/hub/start/BattleStart.h"
#include "game/hub/start/UI_GameMode.h"
#include "game/hub/start/UI_NoEnoughVits.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const ownName = "GUI_CompoundPanel";

struct GUI_CompoundPanel::Parts
{
    explicit Parts(GUI_CompoundPanel& hub)
        : counters(hub), tabs(hub), vits(hub), settings(hub), name(hub, counters), menu(hub, settings, name),
          start(hub, vits), modes(hub), offers(hub, start)
    {
    }

    HubCounters counters;
    HubTabs tabs;
    UI_NoEnoughVits vits;
    SettingsDialog settings;
    NameDialog name;
    HubMenu menu;
    BattleStart start;
    UI_GameMode modes;
    HubOffers offers;
    HubMarchers marchers;
};

GUI_CompoundPanel::GUI_CompoundPanel() = default;
GUI_CompoundPanel::~GUI_CompoundPanel() = default;

GUI_CompoundPanel* GUI_CompoundPanel::Get()
{
    return ABUIManagerDepend::Instance().GetUI<GUI_CompoundPanel>(ownName);
}

void GUI_CompoundPanel::Connect()
{
    Built = {};
    Entered = {};

    HubDoor& door = HubDoor::Instance();
    door.Return = Return;
    door.StartGame = BattleStart::StartGame;
    door.StartInterimAnim = BattleStart::StartInterimAnim;

    Hooks::Hub& hub = Hooks::get().hub;
    hub.Open = [] {
        ABUIManagerDepend::Instance().OpenUI<GUI_CompoundPanel>(ownName, true, [] { Get()->HideAnim(); });
    };
    hub.ShowVitIcon = [] {
        if (GUI_CompoundPanel* panel = Get())
            panel->Counters().ShowVitIcon();
    };
    Hooks::get().merge.UpdateCompositePanelCoins = [](const std::string&) {
        if (ABUIManagerDepend::Instance().CheckIsActive(ownName))
            Get()->Counters().ShowCoins();
    };
    hub.SetIsEndlessGame = [](bool isIdle) {
        if (GUI_CompoundPanel* panel = Get())
            panel->IsEndlessGame = isIdle;
    };
    hub.CDKEYCallBackQuelt = [](const std::string& count) {
        if (GUI_CompoundPanel* panel = Get())
            panel->Counters().PlayCoinFly(count, vec3(0), {}, true);
    };
    hub.Failure = [](const std::string& message) {
        GUI_HintPanel::Open().ShowHint(message, HintAnimType::eBoxCoinTips);
    };
}

void GUI_CompoundPanel::Init()
{
    parts = std::make_unique<Parts>(*this);
    UIManager::Instance().UI_NoEnoughVits = &parts->vits;
    parts->tabs.ButtonSwitch(HubTab::Challenge);
    Built.Tell(*this);
}

// --- opening

void GUI_CompoundPanel::Return(const HubReturn& way)
{
    // Battles can be played without a hub.
    GUI_CompoundPanel* const hub = Get();
    if (!hub || hub->resource->isActiveSelf())
        return;

    hub->outcome = way.outcome;
    ABUIManagerDepend::Instance().OpenUI<GUI_CompoundPanel>(ownName, false, [hub, entered = way.entered] {
        hub->PanelAnimEnd();
        if (entered)
            entered();
    });
    const bool needsStrength = way.outcome == BattleOutcome::Lost && Settings::get().has("OneLose");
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
    outcome.reset();
    Enter();
}

// Everything is drawn from the data, which has changed while the hub was closed.
void GUI_CompoundPanel::Enter()
{
    GameAudio::PlayMusic("bg_start");
    ReSetInfo();
    GreySetManager::Instance().SetIsGreyScreen(false);
    // BOARD: auto merge, ResetIsCompositeAry, JudeLock
    parts->offers.Enter();
    for (const char* panel : {"GUI_EndPanel", "GUI_GamePanel", "GUI_PausePanel", "GUI_RelivePanel"})
        if (ABUIManagerDepend::Instance().CheckIsActive(panel))
            ABUIManagerDepend::Instance().CloseUI(panel, true);
    PlayerDate::CreditOutCompositeCoinCount();
    parts->counters.Refresh();
    parts->marchers.Begin();
    ShowCompoundPanel();
    Entered.Tell(*this);
}

void GUI_CompoundPanel::ReSetInfo()
{
    Clock::get().setScale(1);
    parts->settings.UpdateSetBtnState();
    parts->menu.Refresh();
}

void GUI_CompoundPanel::ShowCompoundPanel()
{
    parts->tabs.ShowOwnButtons();
}

void GUI_CompoundPanel::PanelAnimEnd()
{
    HideAnim();
}

// The bars stand; from here on others may move them.
void GUI_CompoundPanel::HideAnim()
{
    Animator& animator = resource->get<Animator>("");
    animator.play("Enter", 1);
    animator.advance(0);
    animator.setEnabled(false);
}

// --- while it is open, and closing

void GUI_CompoundPanel::OnExit(const Paras& paras)
{
    UIBase::OnExit(paras);
    FpsManager::Instance()->SetFpsCanTest();
    parts->marchers.End();
}

void GUI_CompoundPanel::Run(float SecTime)
{
    parts->marchers.Run(SecTime);
    parts->offers.Run();
}

HubCounters& GUI_CompoundPanel::Counters() const
{
    return parts->counters;
}

HubTabs& GUI_CompoundPanel::Tabs() const
{
    return parts->tabs;
}

HubMenu& GUI_CompoundPanel::Menu() const
{
    return parts->menu;
}
