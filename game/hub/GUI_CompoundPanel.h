#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string_view>

#include "game/app/HubDoor.h"
#include "game/app/Listeners.h"
#include "game/app/panels/UIBase.h"

class BattleStart;
class HubCounters;
class HubMenu;
class HubTabs;
class MergePages;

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

    // From its opening until it begins to close.
    bool IsOpen() const;
    // A button of the hub itself. It clicks and acts only while the hub is idle.
    void OnButton(std::string_view path, std::function<void()> action);

    // The hub is there but unseen, behind the tutorial's first battle; and it comes back.
    void HideScale();
    void ShowCompound();
    // The game's name, with a fanfare. The challenge page shows it without one.
    void ShowHideLOGO(bool isShow) const;

    // False while a battle or an endless run starts; the hub's buttons wait then.
    bool IsCanOnClick() const;

    // Its parts, once it is Built.
    HubCounters& Counters() const;
    MergePages& Board() const;
    HubTabs& Tabs() const;
    HubMenu& Menu() const;
    BattleStart& Start() const;

    // For texts that the game has put together, which can't translate themselves.
    Listeners<> LanguageChanged;

private:
    struct Parts;

    Parts& AllParts() const;
    static void Return(const HubReturn& way);
    void Enter();
    void ReSetInfo();
    void ShowCompoundPanel();
    void PanelAnimEnd();
    void HideAnim();

    std::unique_ptr<Parts> parts;
    // Of the battle that the player comes from; none when the game has just started.
    std::optional<BattleOutcome> outcome;
    // He comes home to the board.
    bool Is_openHeChen = false;
};
