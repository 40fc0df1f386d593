#pragma once

#include "engine/scene/Component.h"

// Lets the drop-down "Switchlanguage" of its canvas choose the language: Chinese first, then English. No
// scene has one yet; the hub's menu has a button for each.
class DropDownManager : public engine::Behaviour
{
public:
    void start() override;
};
