#pragma once

#include "engine/scene/Object.h"

// A window or widget of the hub, shown and hidden by the scale of its root object.
class UI_UIBase : public engine::Tracked
{
public:
    explicit UI_UIBase(engine::Object& ui_compoment) : ui_compoment(ui_compoment) {}
    virtual ~UI_UIBase() = default;

    // Only at full scale; one that is growing or shrinking is not shown.
    bool PanelIsShow() const;
    static void PlayBtnSound();

    engine::Object& ui_compoment;
};
