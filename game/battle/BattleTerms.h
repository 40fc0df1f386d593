#pragma once

#include <string>

#include "game/army/Fighter.h"

// How somebody joins the player's army.
enum class Entrance
{
    // From behind the lines.
    OnFoot,
    // He stands in his place at once.
    InFormation,
    // The same, as one of the stronger army of a super start.
    Super,
};

// Somebody who is about to step onto the battlefield.
struct Newcomer
{
    std::string body;
    Fighter::Strength strength;
    float scale = 1.3f;
    // A super soldier or a leader, and an elite. They are made much stronger than this says.
    bool isBig = false;
    bool isElite = false;
    // Which of its body's looks it wears, unless that has only one.
    std::string look = {};
};

// On which terms a battle is fought: who comes, how strong, and what things cost. Each mode has its own.
class BattleTerms
{
public:
    virtual ~BattleTerms() = default;

    // --- the player's
    virtual Newcomer Recruit(ArmyType type) const = 0;
    virtual Newcomer SuperSoldier(ArmyType type, Entrance entrance) const = 0;
    virtual Newcomer Bomber() const = 0;
    virtual int Price(ArmyType type) const = 0;
    // Each recruit takes his kind's time; otherwise he comes in the next tick.
    virtual bool TrainsRecruits() const { return true; }
    // One more miner may be bought while no more than that many are there.
    virtual int kuangBingNum() const { return 5; }
    // So many miners take no place in the army.
    virtual int FreeMiners() const { return 0; }
    // The lucky number; 0 where no dice are thrown.
    virtual int Dice() const { return 0; }

    // --- the enemy's
    virtual Newcomer Monster(ArmyType type) const = 0;
    virtual Newcomer Leader(ArmyType type) const = 0;
    virtual Newcomer Elite(ArmyType type) const { return Leader(type); }
    virtual Newcomer Boss(ArmyType type) const = 0;
    // Where the next monster comes from.
    virtual engine::vec3 MonstersEntry() const = 0;
    // So many monsters at a time may be elites.
    virtual int MostElites() const { return 0; }
    virtual bool HasBoss() const = 0;

    // --- buildings
    virtual float HeadquartersHp() const = 0;
    virtual float FenceHp() const = 0;
    // Gold that a headquarters earns each time.
    virtual int Income() const = 0;
};
