#pragma once

#include "engine/scene/Component.h"

class Fighter;

// The pooled object of a fighter. It returns to its pool as good as new and bound to nobody, however its last
// user has left it and whoever takes it next.
class FighterBody : public engine::Component
{
public:
    // Its clips and what touches it reach that fighter, or nobody.
    void Bind(Fighter* fighter);

    void onMessage(std::string_view message) override;
};
