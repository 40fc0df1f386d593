#pragma once

#include <optional>

#include "game/battle/BattleTerms.h"

class ModeLogicBase;

// Brings the enemy's fighters onto the battlefield, as strong as the battle's terms say.
class MonterMaker
{
public:
    explicit MonterMaker(ModeLogicBase& battle) : battle(battle) {}

    // --- nothing once the battle is decided
    // One of the army; on elite levels some are elites, who stand before the others.
    Fighter* MoterCreateArmy(ArmyType type);
    // The same out of the ground.
    Fighter* Create(ArmyType type, engine::vec3 place);
    // One who comes to the headquarters' rescue. With shooters behind them they cut off the attackers'
    // retreat.
    Fighter* Rescue(ArmyType type);
    // A sword out of the ground, that far along the battlefield.
    Fighter* Ambush(float z);
    // A giant of its kind, who stands at that place.
    Fighter* CreateLeader(ArmyType type, engine::vec3 post);
    Fighter* InstansBoss(ArmyType type, engine::vec3 post);

    // A bomber as strong as a shooter. No level has one yet.
    Fighter& InstansZhaDanren();
    // Anybody.
    Fighter& Make(ArmyType type, const Newcomer& newcomer, engine::vec3 place,
                  std::optional<engine::vec3> post = {});

    // So many have come in this battle.
    int monterNum() const { return made; }

    // Where those without a headquarters come from.
    static constexpr engine::vec3 portal{0, 0, 80};
    static constexpr float bigScale = 1.8f;
    static constexpr int mostElites = 3;

private:
    bool IsElite(ArmyType type) const;
    engine::vec3 ElitesPost() const;

    ModeLogicBase& battle;
    int made = 0;
};
