#pragma once

#include "game/army/stage/Battle.h"
#include "game/battle/BattleTerms.h"
#include "game/battle/Fall.h"
#include "game/battle/troops/ArmyMaker.h"
#include "game/battle/troops/MonterMaker.h"
#include "game/battle/troops/RecruitQueue.h"

class BattleView;

// One battle, from its start to the next one's. Everything that belongs to it alone is here or in its armies,
// so that no battle can leave anything to the next. A mode adds its terms and its rules.
class ModeLogicBase : public Battle
{
public:
    ModeLogicBase(BattleView& view, BattleLevel level, const Side& playerSide = Side::player,
                  const Side& enemySide = Side::enemy);
    ~ModeLogicBase() override;

    virtual const BattleTerms& Terms() const = 0;

    // Puts everything onto the battlefield.
    virtual void StartGame() = 0;
    // Each tick while the battle runs.
    virtual void Update(float SecTime) = 0;
    // The player fights on after he had lost.
    virtual void ReliveGame() = 0;
    // Everybody leaves the battlefield. Its numbers stay, for the result.
    void EndGame();
    // Everybody freezes in the middle of what he does, or goes on with it.
    void Freeze(bool isOn);

    // Everybody of that army gets new orders: the player's from his buttons, the enemy's from its director.
    void ChangeArmyState(Army& army, ArmyStateType state);
    // That army's headquarters has fallen, or its last wave, or its time is up. Only the first one counts.
    void Lose(Army& army, Fall::Cause cause = Fall::Cause::Blows);
    // It cheers in slow motion, until somebody sets the speed again.
    void Celebrate(Army& winner);
    // It is over without a fall, and the screen hears of it at once.
    void Conclude(bool isSucceed);

    void HeadquartersFell(Army& army) override { Lose(army); }
    void ShakeGround() const override;

    // The player's rage begins, and ends before its time.
    void StartBuff();
    void ResetBuff() { rageUntil = 0; }
    float BuffSecondsLeft() const { return rageUntil - clock.now; }

    ArmyMaker armyMaker{*this};
    MonterMaker monterMaker{*this};
    RecruitQueue recruits{*this};
    // Miners whom the player gets for nothing at the beginning.
    int InstansKuanBingNum = 0;

    bool isWon = false;
    bool wasRelived = false;

protected:
    // The tick of the clock and of both armies.
    void RunArmies(float SecTime);
    // The end is taken back.
    void Resume();

private:
    // It breaks off every fight at once.
    void FallBack(Army& army);

    std::unique_ptr<Fall> fall;
};
