#pragma once

#include <string>

#include "game/app/panels/UIBase.h"

// The result of a battle: what it has paid, and the way back to the hub.
class GUI_EndPanel : public UIBase
{
public:
    static void Open(bool isSucceed, int seconds);

    void Init() override;

private:
    void Show(bool isSucceed, int seconds);
    void EndBack();

    std::string coins;
};
