#pragma once

#include "engine/scene/Component.h"

// The other loader that a build's first scene may carry. It starts the host's crash reports, and its bar
// follows what was really read: the main scene waits until it is full.
class AsyncLoadScene : public engine::Behaviour
{
public:
    void start() override;
    void update(float SecTime) override;

private:
    float fill = 0;
};
