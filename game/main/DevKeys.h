#pragma once

#include <string>

#include "engine/scene/Component.h"

// Short cuts for those who build the game. A stray key press must never cost a player his progress, so they
// are only there with --dev.
class DevKeys : public engine::Behaviour
{
public:
    // Pictures go to that folder.
    static void Create(const std::string& folder);

    void update(float) override;

private:
    std::string folder;
};
