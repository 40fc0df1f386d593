#include "game/hub/GUI_CompoundPanel.h"

#include "engine/anim/Animator.h"
#include "game/app/Hooks.h"
#include "game/app/core/GameAudio.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/FpsManager.h"
#include "game/app/panels/UIManager.h"
#include "game/hub/BattleStart.h"
#include "game/hub/HubCounters.h"
#include "game/hub/HubMarchers.h"
#include "game/hub/HubMenu.h"
#include "game/hub/HubTabs.h"
#include "game/hub/NameDialog.h"
#include "game/hub/SettingsDialog.h"
#include "game/hub/UI_GameMode.h"
#include "game/hub/UI_NoEnoughVits.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const ownName = "GUI_CompoundPanel";

struct GUI_CompoundPanel::Parts
{
    explicit Parts(GUI_CompoundPanel& hub)
        : counters(hub), tabs(hub), vits(hub), settings(hub), name(hub, counters), menu(hub, settings, name),
          start(hub, vits), modes(hub)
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
    HubMarchers marchers;
};

GUI_CompoundPanel::GUI_CompoundPanel() = default;
GUI_CompoundPanel::~GUI_CompoundPanel() = default;

static GUI_CompoundPanel* current()
{
    return ABUIManagerDepend::Instance().GetUI<GUI_CompoundPanel>(ownName);
}

void GUI_CompoundPanel::Connect()
{
    Hooks::Hub& hub = Hooks::get().hub;
    hub.Open = [] {
        ABUIManagerDepend::Instance().OpenUI<GUI_CompoundPanel>(ownName, true, {}, {"false", "false"});
    };
    hub.ShowVitIcon = [] {
        if (GUI_CompoundPanel* panel = current())
            panel->Counters().ShowVitIcon();
    };
    Hooks::get().merge.UpdateCompositePanelCoins = [](const std::string&) {
        if (ABUIManagerDepend::Instance().CheckIsActive(ownName))
            current()->Counters().ShowCoins();
    };
    hub.SetIsEndlessGame = [](bool isIdle) {
        if (GUI_CompoundPanel* panel = current())
            panel->IsEndlessGame = isIdle;
    };
    hub.CDKEYCallBackQuelt = [](const std::string& count) {
        if (GUI_CompoundPanel* panel = current())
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
}

void GUI_CompoundPanel::OnEnter(const Paras& paras)
{
    FpsManager::Instance()->StopFPSTest();
    Refresh();
    UIBase::OnEnter(paras);
}

void GUI_CompoundPanel::virtualEnter(const Paras&)
{
    Refresh();
}

void GUI_CompoundPanel::Refresh()
{
    Clock::get().setScale(1);
    parts->counters.Refresh();
    parts->tabs.ShowOwnButtons();
    parts->settings.UpdateSetBtnState();
    parts->marchers.Begin();
    GameAudio::PlayMusic("bg_start");
}

void GUI_CompoundPanel::OnExit(const Paras& paras)
{
    UIBase::OnExit(paras);
    FpsManager::Instance()->SetFpsCanTest();
    parts->marchers.End();
}

void GUI_CompoundPanel::Run(float SecTime)
{
    parts->marchers.Run(SecTime);
}

HubCounters& GUI_CompoundPanel::Counters() const
{
    return parts->counters;
}

HubTabs& GUI_CompoundPanel::Tabs() const
{
    return parts->tabs;
}
