#pragma once

#include <memory>
#include <optional>

#include "game/app/HubDoor.h"
#include "game/app/Listeners.h"
#include "game/app/panels/UIBase.h"

class HubCounters;
class HubMenu;
class HubTabs;

// The hub: the screen between battles, with its counters, its tabs and its menu.
class GUI_CompoundPanel : public UIBase
{
public:
    GUI_CompoundPanel();
    ~GUI_CompoundPanel() override;

    // Lets the shell and the battles open the hub without knowing it. Whoever listens comes after this.
    static void Connect();
    // Also while it is closed; nothing before it was first opened.
    static GUI_CompoundPanel* Get();

    // For what builds on the hub: once when it has all its parts, and at each opening.
    static inline Listeners<GUI_CompoundPanel&> Built;
    static inline Listeners<GUI_CompoundPanel&> Entered;

    void Init() override;
    void OnEnter(const Paras& paras) override;
    void virtualEnter(const Paras& paras) override;
    void OnExit(const Paras& paras) override;
    void Run(float SecTime) override;

    // False while a battle or an endless run starts; the hub's buttons wait then.
    bool IsCanOnClick() const { return IsStartGame && IsEndlessGame; }
    bool IsStartGame = true;
    bool IsEndlessGame = true;

    HubCounters& Counters() const;
    HubTabs& Tabs() const;
    HubMenu& Menu() const;

private:
    struct Parts;

    static void Return(const HubReturn& way);
    void Enter();
    void ReSetInfo();
    void ShowCompoundPanel();
    void PanelAnimEnd();
    void HideAnim();

    std::unique_ptr<Parts> parts;
    // Of the battle that the player comes from; none when the game has just started.
    std::optional<BattleOutcome> outcome;
};
