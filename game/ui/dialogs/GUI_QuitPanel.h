#pragma once

#include "game/app/panels/UIBase.h"

// Stands over everything once the player's progress was replaced: the only way on is to start the game again.
class GUI_QuitPanel : public UIBase
{
public:
    void Init() override;
};
