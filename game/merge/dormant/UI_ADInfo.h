#pragma once

#include "game/app/panels/UI_UIBase.h"

// A box of numbers about the player: rewards taken, time online, defeats, relives and super starts.
class UI_ADInfo : public UI_UIBase
{
public:
    explicit UI_ADInfo(engine::Object& root);

    void ShowHidePanel(bool isShow);

private:
    void ChangeShowInfo() const;
};
