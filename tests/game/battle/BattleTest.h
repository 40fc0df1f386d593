#pragma once

#include "game/app/HubDoor.h"
#include "game/army/Fighter.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tests/game/GameTest.h"

// Notes how the battle ended.
class BattleScreen : public BattleView
{
public:
    void EndGame(bool isSucceed) override { hasWon = isSucceed; }

    std::optional<bool> hasWon;
};

// The first level has just begun.
class BattleTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        // Nobody marches through the hub's scenery during a battle.
        HubDoor::Instance().Open = [] {};
        Start();
        ArmyLevels::itemMaxLevelAry = {1, 1, 1, 1};
        manager.SetView(&screen);
        manager.StartGame(ModeType::nomalType);
    }
    void TearDown() override
    {
        manager.ExitGame();
        GameTest::TearDown();
    }

    // Until the battle is over, but no longer than that.
    void Fight(float most)
    {
        for (float time = 0; time < most && !screen.hasWon; time += 1)
            Run(1);
    }

    ModeLogicManager& manager = ModeLogicManager::Instance();
    BattleScreen screen;
};
