#pragma once

#include "game/battle/BattleTerms.h"

class LuckyNumber;
class ModeLogicBase;

// Troops are as strong as the player's cards, and monsters as the level asks for.
class NormalTerms : public BattleTerms
{
public:
    // Without a lucky number no dice are thrown.
    NormalTerms(const ModeLogicBase& battle, const LuckyNumber* luckyNumber);

    Newcomer Recruit(ArmyType type) const override;
    Newcomer SuperSoldier(ArmyType type, Entrance entrance) const override;
    Newcomer Bomber() const override;
    int Price(ArmyType type) const override;
    int Dice() const override;

    Newcomer Monster(ArmyType type) const override;
    Newcomer Leader(ArmyType type) const override;
    Newcomer Elite(ArmyType type) const override;
    Newcomer Boss(ArmyType type) const override;
    engine::vec3 MonstersEntry() const override;
    int MostElites() const override;
    bool HasBoss() const override;

    float HeadquartersHp() const override;
    float FenceHp() const override;
    int Income() const override;

private:
    Newcomer Giant(ArmyType type, int grade) const;

    const ModeLogicBase& battle;
    const LuckyNumber* const luckyNumber;
    // On elite levels.
    const int jingYingNum;
};
