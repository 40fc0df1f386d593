#pragma once

#include "game/app/core/Single.h"
#include "game/data/TutorialProgress.h"

// How far a new player has come, as the analytics count it.
enum class TutorialMark
{
    RecruitAsked = 100000,
    MinerRecruited = 201000,
    WarriorRecruited = 202000,
    AttackOrdered = 300000,
    Watching = 400000,
    CameHome = 500000,
    BoardOpened = 600000,
    CardBought = 601000,
    Greeted = 601010,
    CardsMerged = 602000,
    ChallengeOpened = 700000,
    BattleStarted = 701000,
};

// Leads from one lesson to the next. GUI_TutorialPanel gives the lessons.
class TutorialManager : public Single<TutorialManager>
{
public:
    // Listens to the game. The hub is connected before.
    static void Connect();

    // Takes a new player from the hub, which has just opened, into his first battle.
    void StartGame();
    void ChangeTutorialStep(int step);
    // The hints on the hub make way for something, or may come back.
    void ShowTutorial(bool isShow) const;

    static void Report(TutorialMark mark);

private:
    static bool IsOnHub();
};
