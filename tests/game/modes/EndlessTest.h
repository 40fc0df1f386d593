#pragma once

#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyManager.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "tests/game/battle/BattleTest.h"

// A player who has come far enough for the endless mode, with nothing of it played yet.
class EndlessTest : public BattleTest
{
protected:
    void SetUp() override
    {
        BattleTest::SetUp();
        // That of an earlier test may have outlived its objects.
        ModeLogic_endless::SetScreen(nullptr);
        PlayerDate::mPlayLevel = 2001;
        buffs.EveryWeekly();
    }
    void TearDown() override
    {
        buffs.EveryWeekly();
        BattleTest::TearDown();
    }

    ModeLogic_endless& Enter(int level)
    {
        PlayerDate::mEndLessPlayLevel = level;
        screen.hasWon.reset();
        manager.StartGame(ModeType::endlessType);
        return battle();
    }
    static ModeLogic_endless& battle() { return *ModeLogic_endless::Current(); }

    static int IdOf(Buff buff)
    {
        const auto& all = ArmyManager::Instance().buffDateList;
        return std::ranges::find(all, buff, [](const BuffDate& row) { return slotOf(row.BuffName); })->buffId;
    }
    void Give(Buff buff, int stacks = 1)
    {
        for (int i = 0; i < stacks; ++i)
            buffs.OnClickBuff(IdOf(buff));
    }

    // False if that doesn't come about within so many seconds.
    bool Until(const std::function<bool()>& condition, float most = 60)
    {
        for (float time = 0; time < most && !condition(); time += 0.05f)
            Run(0.05f);
        return condition();
    }
    // Every monster falls as soon as he is there.
    bool ClearLevel()
    {
        return Until(
            [] {
                for (const auto& monster : battle().enemy.fighters)
                    monster->Hp = 0;
                return battle().isLevelClear;
            },
            200);
    }
    BuffChoice& AwaitChoice()
    {
        if (!Until([] { return battle().Choice(); }, 5))
            throw std::runtime_error("No choice has opened");
        return *battle().Choice();
    }
    void TakeFirstCard()
    {
        AwaitChoice().Pick(0);
        battle().Choice()->Confirm();
        battle().StartNextGame();
    }

    BuffManager& buffs = BuffManager::Instance();
};
