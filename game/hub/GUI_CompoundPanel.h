#pragma once

#include <memory>
#include <string>

#include "engine/core/Math.h"
#include "game/app/panels/UIBase.h"

class HubCounters;
class HubTabs;

// The hub: the screen between battles, with its counters, its tabs and its menu.
class GUI_CompoundPanel : public UIBase
{
public:
    GUI_CompoundPanel();
    ~GUI_CompoundPanel() override;

    // Lets the shell open and refresh the hub without knowing it.
    static void Connect();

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

private:
    struct Parts;

    void Refresh();

    std::unique_ptr<Parts> parts;
};
