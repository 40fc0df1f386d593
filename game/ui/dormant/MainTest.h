#pragma once

#include "engine/scene/Component.h"

// A tool to see whether places of the world are found on the canvas: one button moves the scene's "Cube", the
// other puts a mark on it. Nothing in play shows its prefab "maintest".
class MainTest : public engine::Component
{
public:
    void wake() override;

private:
    void MarkCube() const;
};
