#pragma once

#include <memory>

#include "game/app/panels/UIBase.h"

class KeyBoxes;

// The result of a battle: what it has brought, and the way back to the hub.
class GUI_EndPanel : public UIBase
{
public:
    GUI_EndPanel();
    ~GUI_EndPanel() override;

    static void Open(bool isSucceed, int seconds);

    void Init() override;
    void Run(float SecTime) override;

private:
    void Show(bool isWon, int seconds);
    void EndBack();

    std::unique_ptr<KeyBoxes> boxes;
    bool isSucceed = false;
};
