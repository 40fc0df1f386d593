#pragma once

#include <string>

#include "game/army/Fighter.h"

class ModeLogicBase;

// How somebody joins the player's army.
enum class Arrival
{
    // From behind the lines.
    OnFoot,
    // He stands in his place at once.
    InFormation,
    // The same, as one of the stronger army of a super start.
    Super,
};

// Brings the player's fighters onto the battlefield. Each of them returns nothing once the battle is decided.
class ArmyMaker
{
public:
    explicit ArmyMaker(ModeLogicBase& battle) : battle(battle) {}

    Fighter* CreateArmy(ArmyType type, Arrival arrival = Arrival::OnFoot);
    // A super soldier: large, strong, and no head of the army's limit.
    Fighter* CreateOurBigArmy(ArmyType type, Arrival arrival = Arrival::OnFoot);
    // A bomber.
    Fighter* CreateZhaDanRen();

private:
    // As strong as the configuration says.
    Fighter::Strength StrengthOf(ArmyType type, float level) const;
    // What the battle makes of it.
    void Encourage(Fighter::Strength& strength, bool isBig, Arrival arrival) const;
    Fighter* Make(ArmyType type, const std::string& body, float z, float scale,
                  const Fighter::Strength& strength);
    Fighter* Place(Fighter* fighter, Arrival arrival) const;

    ModeLogicBase& battle;
};
