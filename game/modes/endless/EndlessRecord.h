#pragma once

// How far the player has come in the endless mode, and how many battles have ended since he last beat a boss.
class EndlessRecord
{
public:
    // The run goes on to the next level.
    static void UpdateEndLessLevel();

    // The best level of all seasons. Who has beaten a boss has reached the one behind him.
    static int MaxEndlessLevel();
    // Keeps and reports the current level if it is better.
    static void SaveMaxEndlessLevelData();

    // A decade may be played in several battles, if the game is left in between.
    static void BattleBegins(bool isNewDecade);
    static void LevelCleared(int level);
    // Whether he had never cleared that level before this decade began.
    static bool IsNewBest(int level);

    // A battle is over, won or lost. The first two of them make the monsters weaker...
    static void SetEndlessDefat();
    // ...until a boss is beaten...
    static void SetFailedLevel();
    // ...or a new season begins.
    static void IntoMaxLevel();
};
