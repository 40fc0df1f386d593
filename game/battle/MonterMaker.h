#pragma once

#include <string>

#include "game/army/Fighter.h"

class ModeLogicBase;

// Brings the enemy's fighters onto the battlefield, as strong as the level asks for.
class MonterMaker
{
public:
    explicit MonterMaker(ModeLogicBase& battle);

    // --- nothing once the battle is decided
    // One of the army; on elite levels some are elites, who stand before the others.
    Fighter* MoterCreateArmy(ArmyType type);
    // One who comes to the headquarters' rescue. With shooters behind them they cut off the attackers'
    // retreat.
    Fighter* Rescue(ArmyType type);
    // A sword out of the ground, that far along the battlefield.
    Fighter* Ambush(float z);
    // A giant of its kind, who stands at that place.
    Fighter* CreateLeader(ArmyType type, engine::vec3 post);
    Fighter* InstansBoss(ArmyType type, engine::vec3 post);

    // Anybody.
    Fighter& Make(ArmyType type, const std::string& body, engine::vec3 place, float scale,
                  const Fighter::Strength& strength, std::optional<engine::vec3> post = {});
    // Of a kind on this level.
    static Fighter::Strength StrengthOf(ArmyType type);

    static constexpr float normalScale = 1.3f;
    static constexpr float bigScale = 1.8f;

private:
    Fighter* Create(ArmyType type, engine::vec3 place);
    Fighter& MakeLarge(ArmyType type, engine::vec3 place, engine::vec3 post);
    bool IsElite(ArmyType type) const;
    engine::vec3 ElitesPost() const;

    ModeLogicBase& battle;
    // So many elites at a time.
    const int jingYingNum;
};
