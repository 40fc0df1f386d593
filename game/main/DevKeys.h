#pragma once

#include "engine/scene/Component.h"

// Short cuts for those who build the game. A stray key press must never cost a player his progress, so they
// are only there with --dev.
class DevKeys : public engine::Behaviour
{
public:
    static void Create();

    void update(float) override;
};
