#pragma once

#include "game/app/core/Single.h"

// The lessons in their order. Those from Merge on are stored, so an unfinished first battle begins anew.
struct TutorialStep
{
    enum
    {
        Intro = 1,
        Recruit,
        Attack,
        Watch,
        Victory,
        Merge,
        NextBattle,
        Done,
    };
};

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

// Which lesson the player is at. GUI_TutorialPanel gives the lessons.
class TutorialManager : public Single<TutorialManager>
{
public:
    static constexpr int mMaxStep = TutorialStep::NextBattle;

    // Listens to the game. The hub is connected before.
    static void Connect();

    // With the stored step, or 0, once the profile is read.
    void Init(int step);
    // Takes a new player from the hub, which has just opened, into his first battle.
    void StartGame();
    void ChangeTutorialStep(int step);
    // The hints on the hub make way for something, or may come back.
    void ShowTutorial(bool isShow) const;

    int Step() const { return mCurtTutorialStep; }

    static void Report(TutorialMark mark);

private:
    void StartTutorial(int step);
    bool IsOnHub() const;

    // There was something left to teach when the game started.
    bool isTutorial = true;
    int mCurtTutorialStep = TutorialStep::Intro;
};
