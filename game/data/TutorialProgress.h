#pragma once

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

// Which lesson the player is at. Everybody may ask; only the tutorial moves it on.
class TutorialProgress
{
public:
    // The first level is a lesson. From this one on there are dice, helpers and videos.
    static constexpr int firstAfterLesson = 2;

    // With the stored step, or 0, once the profile is read.
    static void Init(int step);
    static void Reach(int step);

    static int Step() { return mCurtTutorialStep; }
    // There was something left to teach when the game started.
    static bool isTutorial() { return wasUnfinished; }
    // The player is being led through his first battle.
    static bool isFirstBattle() { return mCurtTutorialStep < TutorialStep::Merge; }

private:
    static inline bool wasUnfinished = false;
    static inline int mCurtTutorialStep = TutorialStep::Done;
};
