#pragma once

#include "engine/core/Handle.h"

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
    // Takes the stamina and leaves the hub.
    void OnClickStartBtn();
    // Leaves the hub at once and for nothing, with a stronger army.
    void StartBoosted();
    // For a battle that is paid.
    void LeaveHub();

    // A cover hides the change of scenery, then the battle begins. The hub is closed by then.
    static void StartInterimAnim(std::function<void()> covered = {});
    static void StartGame();

private:
    void StartNowGame();
    void SpendVit();

    GUI_CompoundPanel& hub;
    UI_NoEnoughVits& vits;
    engine::Object& StartEffect;
};
