#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Image;
class Text;
} // namespace engine

// The first thing a player sees: a bar, and a tip, while the main scene is read.
class Loading : public engine::Behaviour
{
public:
    void wake() override;
    void start() override;
    void update(float SecTime) override;

private:
    engine::Image* gamebar = nullptr;
    engine::Text* gamebarValue = nullptr;
    // Seconds that the loader stays at least.
    float time = 0.5f;
};
