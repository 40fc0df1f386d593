#pragma once

#include <functional>

#include "engine/core/Handle.h"
#include "game/app/ModeType.h"

class GUI_CompoundPanel;
class UI_NoEnoughVits;

namespace engine {
class Object;
}

// The way from the hub into a battle.
class BattleStart : public engine::Tracked
{
public:
    BattleStart(GUI_CompoundPanel& hub, UI_NoEnoughVits& vits);

    // The hub is idle, and the chosen mode has a battle. One that can't be built is refused with a hint.
    bool CanStart() const;
    // The player has started a battle, and the hub hasn't gone yet.
    bool IsUnderWay() const { return isUnderWay; }
    // Takes the stamina and leaves the hub.
    void OnClickStartBtn();
    // Leaves the hub at once and for nothing, with a stronger army.
    void StartBoosted();
    // The hub waits until the price of a battle has left its counter. Then the rest happens.
    void HoldHub(std::function<void()> then);

    // From the hub, from a result, from anywhere: a cover hides the change of scenery before the battle.
    static void StartInterimAnim(std::function<void()> covered = {});
    // Whatever fails on the way, the player is back on the hub with what he has paid.
    static void StartGame();

private:
    void StartNowGame();
    void SpendVit();
    static void Try(const std::function<void()>& step);
    static void GoHome();
    static void OpenBattle(ModeType mode);
    static void Begin(ModeType mode);

    // For the battle that is to come.
    static inline int spentVit = 0;

    GUI_CompoundPanel& hub;
    UI_NoEnoughVits& vits;
    engine::Object& StartEffect;
    bool isUnderWay = false;
};
