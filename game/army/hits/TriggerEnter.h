#pragma once

#include "engine/scene/Component.h"
#include "game/army/BattleTarget.h"

namespace engine {
class Contact;
}

// Lets what flies through the air hurt whom it touches. The object's contact notices it; its tag says whom it
// hurts and how, see the table in the source.
class TriggerEnter : public engine::Component
{
public:
    void setMessage(BattleTarget* target) { owner = target; }

    void wake() override;

private:
    void OnEnter(engine::Contact& other);

    engine::Handle<BattleTarget> owner;
};
