#pragma once

#include "game/modes/normal/NormalRules.h"

class ModeLogicBase;

// For the quick mode, which has no battle yet: any ten hits bring a headquarters down, bombers take orders,
// and giants stand before both armies.
class QuickRules : public NormalRules
{
public:
    explicit QuickRules(ModeLogicBase& battle);

    // Once the headquarters stand.
    void StartGame() const;
    // One of the player's, who is also much stronger, and a monster, who only looks it.
    Fighter& CreateDaTou(ArmyType type) const;
    Fighter& CreateMonterDatou(ArmyType type) const;

    float HeadquartersHarm(float) const override { return 1; }
    bool DoBombersObey() const override { return true; }

private:
    ModeLogicBase& battle;
};
