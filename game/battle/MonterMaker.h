#pragma once

#include <string>

#include "game/army/Fighter.h"

class ModeLogicBase;

// Brings the enemy's fighters onto the battlefield, as strong as the level asks for.
class MonterMaker
{
public:
    explicit MonterMaker(ModeLogicBase& battle) : battle(battle) {}

    // One of the formation. Nothing once the battle is decided.
    Fighter* MoterCreateArmy(ArmyType type);

    // Anybody else: leaders, bosses, raiders.
    Fighter& Make(ArmyType type, const std::string& body, engine::vec3 place, float scale,
                  const Fighter::Strength& strength);
    // Of a kind on this level.
    static Fighter::Strength StrengthOf(ArmyType type);

    static constexpr float normalScale = 1.3f;
    static constexpr float bigScale = 1.8f;

private:
    ModeLogicBase& battle;
};
