#pragma once

#include <functional>
#include <string_view>

#include "engine/scene/Component.h"
#include "game/army/Fighter.h"

// Hands the events of a figure's clips on: to the fighter whose body it is, or to the tower or cart whose bow
// it is.
class AnimationEvent : public engine::Component
{
public:
    void setMessage(Fighter* fighter) { this->fighter = fighter; }
    // A bow lets its bolt go.
    std::function<void()> AttackCall;

    void onMessage(std::string_view event) override;

private:
    engine::Handle<Fighter> fighter;
};
