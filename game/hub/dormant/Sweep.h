#pragma once

#include <cstdint>

#include "engine/core/Handle.h"
#include "game/hub/HubDialog.h"

class GUI_CompoundPanel;

// For a video, the coins of the endless levels that lie behind the player. Nothing shows its button yet.
class Sweep : public engine::Tracked
{
public:
    explicit Sweep(GUI_CompoundPanel& hub);

private:
    void SaoDangCallBreak();
    void Collect(int times);
    void ShowSweepsLeft() const;

    GUI_CompoundPanel& hub;
    HubDialog window;
    int64_t coins = 0;
};
