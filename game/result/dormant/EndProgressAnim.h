#pragma once

#include "engine/scene/Component.h"

// Lets the picture of its object run through it to the right, round and round.
class EndProgressAnim : public engine::Behaviour
{
public:
    void read(const pugi::xml_node& node) override;
    void update(float SecTime) override;

private:
    // Widths a second.
    float mProgressAnimSpeed = 0.2f;
};
