#pragma once

#include <array>

#include "game/app/core/Single.h"
#include "game/app/saving/StoredInt.h"

// Fits the normal battles to the player. Wins and losses in a row and the player's cards decide how strong
// the next monsters are.
class LevelIncreNumManager : public Single<LevelIncreNumManager>
{
public:
    // Before the hub starts a normal battle, and at the start of the game: the streak makes the levels harder
    // or easier. Also reckons PlayerDate::mCurPercent for the analytics.
    void SetLevelPercent();
    // At the start of a normal battle: sets MonsterGrade.
    void IntiMonsterInfo();
    // A normal battle is over, and with it the time of a fitting opponent. It prolongs or breaks the streak,
    // unless its level says nothing about the player.
    void CountResult(bool isSucceed, int seconds);

    // The two levels after a boss are a breather, with weaker monsters.
    static bool IsAfterBoss(int level);

    // The level at which monsters are made, and the same as a whole number for the current battle. From
    // monster level 100 on it is drawn anew each time.
    float GetMonsterGrader() const;
    int MonsterGrade = 1;

    // A fitting opponent: weaker monsters until the next battle is over, unless they are weak already.
    void ChangePerEnt();
    // Whether that would make a difference.
    bool MayMatch() const;

    // Every tenth level has a boss until it was beaten: whether this level has one, and the next.
    std::array<bool, 2> GetIsBossLevel() const;
    // The current level's boss was beaten.
    void SetMonterVictory();

    // Set while the player has not fought seriously in this battle. Losing like that isn't held against the
    // monsters.
    bool FailedStartGame = false;

private:
    // Whether the current level says something about the player: no first level, no boss and no breather.
    static bool IsCounted();
    void CheckNormalMonterLevel();
    int MonsterLevel() const;
    void CountStreak();
    void TakeStep(std::array<StoredInt, 3>& steps, int step, float change);
    float ForceRatio() const;
    void StorePercent();

    // How hard the levels are; 1 is as planned.
    float LevelPercent = 1;

    // Seconds of the last battle that counted. No monster follows them, only mCurPercent.
    StoredInt LastGameTime{"LastGameTime"};
    StoredInt CurrentFailedNum{"CurrentFailedNum"};
    // Those lost in earnest.
    StoredInt CurrentFailedLessNum{"CurrentFailedLessNum"};
    StoredInt CurrentVictoryNum{"CurrentVictoryNum"};
    // Steps that the current streak has already changed LevelPercent by.
    std::array<StoredInt, 3> failedSteps{StoredInt("CurrentFailedTwoAdd"), StoredInt("CurrentFailedFiveAdd"),
                                         StoredInt("CurrentFailedSevenAdd")};
    std::array<StoredInt, 3> victorySteps{StoredInt("CurrentVictoryTwoAdd"),
                                          StoredInt("CurrentVictoryFiveAdd"),
                                          StoredInt("CurrentVictorySevenAdd")};
    StoredInt isMatched{"LevelPercentMatched", {.least = 0, .most = 1}};
    StoredInt MonterBossVictory{"MonterBossVictory"};
};
