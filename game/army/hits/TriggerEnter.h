#pragma once

#include "engine/scene/Component.h"
#include "game/army/BattleTarget.h"

class Army;

namespace engine {
class Contact;
}

// Lets what flies through the air hurt whom it touches. The object's contact notices it; its tag says whom it
// hurts and how, see the table in the source.
class TriggerEnter : public engine::Component
{
public:
    void setMessage(BattleTarget* target);

    void wake() override;

private:
    void OnEnter(engine::Contact& other);

    engine::Handle<BattleTarget> owner;
    // Whoever is still remembered somewhere may outlive the battle, but not be hit after it.
    engine::Handle<Army> army;
};
