#pragma once

#include <string>

#include "game/app/panels/UI_UIBase.h"

class BoardHost;

// The frame of the merge board: its way back, its question mark, its income line and its icon on the tab.
class UI_ShrinkPanel : public UI_UIBase
{
public:
    UI_ShrinkPanel(engine::Object& hub, BoardHost& host);

    bool CompositeIsShow() const;

    void Opened() const;
    void Closed() const;

    // What the board's cards have earned of late.
    void ShowCoin(const std::string& coins) const;

private:
    void CompoundAnim(const char* picture, float scale) const;

    engine::Object& Btn_Compound;
    engine::Object& Root_express;
};
