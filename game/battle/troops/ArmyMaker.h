#pragma once

#include <optional>

#include "game/battle/BattleTerms.h"

class ModeLogicBase;

// Brings the player's fighters onto the battlefield. Each of them returns nothing once the battle is decided.
class ArmyMaker
{
public:
    explicit ArmyMaker(ModeLogicBase& battle) : battle(battle) {}

    Fighter* CreateArmy(ArmyType type, Entrance entrance = Entrance::OnFoot);
    // A super soldier: large, strong, and no head of the army's limit.
    Fighter* CreateOurBigArmy(ArmyType type, Entrance entrance = Entrance::OnFoot);
    // A bomber: from behind the lines, or summoned to a place.
    Fighter* CreateZhaDanRen(std::optional<engine::vec3> pos = {});
    // The army that the profile keeps: so many bombers, warriors, archers and mages. No level has it yet.
    void PlayShow();

    // Anybody, at any time.
    Fighter* Make(ArmyType type, Newcomer newcomer, engine::vec3 place, Entrance entrance);

private:
    // What the battle makes of it.
    void Encourage(Fighter::Strength& strength, bool isBig, Entrance entrance) const;
    Fighter* Place(Fighter* fighter, Entrance entrance) const;

    ModeLogicBase& battle;
};
