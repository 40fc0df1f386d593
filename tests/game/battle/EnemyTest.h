/*
 * Gives tests of the enemy a screen that records what it is told, and a fixture that starts a
 * level on that screen and fills or kills armies in the current battle.
 */
#pragma once

#include "game/data/PlayerDate.h"
#include "tests/game/battle/BattleTest.h"

// Notes what the enemy announces.
class EnemyScreen : public BattleScreen
{
public:
    void LoadProgress(int step) override { wave = step; }
    void ShowHint(GameHint hint) override { hints.insert(hint); }
    void CloseRaidHint() override { isRaidOver = true; }
    void InitBossHp(const char*, int, float health) override { bossBar = health; }
    // The number is a loss and not the new health: a bar of 100 shows 90 after a call with 10.
    void UpdateBossHpShow(float num) override { bossBar -= num; }
    void StartFlyTxt(engine::vec3 place, float, FlyTxtType type) override
    {
        if (type == FlyTxtType::eMinusHp)
            damage.push_back(place);
    }

    int wave = 0;
    // A multiset, so that a hint shown twice is counted twice.
    std::multiset<GameHint> hints;
    bool isRaidOver = false;
    float bossBar = 0;
    // Where its numbers started.
    std::vector<engine::vec3> damage;
};

// Any level, against the troops of a player who has come that far.
class EnemyTest : public BattleTest
{
protected:
    ModeLogicBase& Level(int level)
    {
        // The record is emptied and the dice are seeded before the start, so that what the start
        // announces is kept and a level begins with the same dice each time.
        enemy = {};
        PlayerDate::mPlayLevel = level;
        ArmyLevels::itemMaxLevelAry = {level, level, level, level};
        Random::game().seed(unsigned(level));
        manager.SetView(&enemy);
        manager.StartGame(ModeType::nomalType);
        return *manager.mCurMode();
    }
    void Recruit(int count, ArmyType type = ArmyType::eArmySword_1)
    {
        for (int i = 0; i < count; ++i)
            manager.mCurMode()->armyMaker.CreateArmy(type);
    }
    void KillAll(const Army& army)
    {
        // Only the health is changed here. Time has to pass in the battle before anybody falls
        // from it.
        for (const auto& fighter : army.fighters)
            fighter->Hp = 0;
    }

    EnemyScreen enemy;
};
