#pragma once

#include "game/battle/troops/ArmyMaker.h"
#include "game/modes/normal/FirstMiners.h"

// What both sides have for nothing when a level begins: their buildings, the first miners, and troops on the
// first levels, from a special start and from the boxes of the battle before.
class Opening
{
public:
    explicit Opening(ModeLogicBase& battle) : battle(battle) {}

    void Start();
    // Each tick.
    void Run(float SecTime);

private:
    void BuildBattlefield();
    void SendMiners();
    // Two toy armies face each other at once.
    void SendTutorialArmies();
    // The army of a super start.
    void TrudgeInstans();
    void AddAllNumber();
    void AddSuperSolider();
    void AddOedinary();
    void Create(ArmyType type, int count, Entrance how = Entrance::OnFoot);
    void CreateMonsters(ArmyType type, int count);

    ModeLogicBase& battle;
    // Of the player's free troops: until the army of a super start is there, everybody counts as one of it.
    Entrance entrance = Entrance::OnFoot;
    FirstMiners miners;
    FirstMiners monterMiners;
};
